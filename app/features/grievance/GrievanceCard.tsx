import { observer } from 'mobx-react-lite';
import { CardGrid } from '../../components/common/cards/CardGrid';
import { DetailsCard } from '../../components/common/cards/DetailsCard';
import { dateFormat } from '../../core/dates';
import { strings } from '../../core/strings';
import { type CellOf, cell, dateCell, lastingDocumentCell, statusCell } from '../../workflow/requests/cells';
import { CardBody, type CardProps, RowStatus } from '../../workflow/requests/RequestCard';
import { documentPathOf } from './GrievanceDetails';

const { Common, Grievance } = strings;

const actions: CellOf = ({ status }) => ({
  type: 'viewEdit',
  name: '',
  access: status === 'Reverted' ? 'EDIT' : '',
});

const cells = [
  cell(Grievance.GrievanceReference, 'employee_grievance_uniq_id'),
  cell(Grievance.GrievanceCategory, 'grievance_category_name'),
  dateCell(Grievance.IncidentDate, 'incident_date'),
  cell(Grievance.Subject, 'subject'),
  lastingDocumentCell(Common.Attachment, ({ details = {} }) => ({ path: documentPathOf(details) })),
  statusCell,
  actions,
];

/** A grievance of the employee. It can be changed once it has come back. */
export const GrievanceCard = observer(({ row, onToggle, onRetry, navigation }: CardProps) => (
  <DetailsCard
    show={row.show}
    onPress={onToggle}
    inActive={{
      secondaryKey: Grievance.GrievanceId,
      secondaryValue: String(row.id),
      primaryKey: Grievance.RequestDate,
      primaryValue: dateFormat(row.requestDate),
    }}
    status={!row.show && <RowStatus row={row} workflow="grievance" navigation={navigation} />}
  >
    <CardBody row={row} onRetry={onRetry}>
      {() => (
        <CardGrid
          type="Ess"
          items={cells.flatMap((cellOf) => cellOf(row) ?? [])}
          listData={row}
          feature="grievance"
          form="viewGrievance"
          editForm="EditGrievance"
          navigation={navigation}
        />
      )}
    </CardBody>
  </DetailsCard>
));
