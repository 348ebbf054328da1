import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { CardActions } from '../../components/common/cards/CardActions';
import { CardGrid } from '../../components/common/cards/CardGrid';
import { DetailsCard } from '../../components/common/cards/DetailsCard';
import { LoadFailed } from '../../components/common/cards/LoadFailed';
import { dateFormat } from '../../core/dates';
import { strings } from '../../core/strings';
import { palette, spacing } from '../../core/theme';
import { cell, dateCell, lastingDocumentCell, statusCell } from '../../workflow/requests/cells';
import type { CardProps } from '../../workflow/requests/RequestCard';
import { documentPathOf } from './GrievanceDetails';

const { Common, Grievance } = strings;

const cells = [
  cell(Grievance.GrievanceReference, 'employee_grievance_uniq_id'),
  cell(Grievance.GrievanceCategory, 'grievance_category_name'),
  dateCell(Grievance.IncidentDate, 'incident_date'),
  cell(Grievance.Subject, 'subject'),
  lastingDocumentCell(Common.Attachment, ({ details = {} }) => ({ path: documentPathOf(details) })),
  statusCell,
];

/** A grievance of the employee. It can be changed once it has come back. */
export const GrievanceCard = observer(({ row, onToggle, onRetry, navigation }: CardProps) => (
  <DetailsCard
    show={row.show}
    onPress={onToggle}
    primaryColor={palette.textColor}
    inActive={{
      secondaryKey: Grievance.GrievanceId,
      secondaryValue: String(row.id),
      primaryKey: Grievance.RequestDate,
      primaryValue: dateFormat(row.requestDate),
    }}
  >
    {row.show && !row.details && <LoadFailed onRetry={onRetry} />}
    {row.show && row.details && (
      <>
        <CardGrid
          type="Ess"
          items={cells.flatMap((cellOf) => cellOf(row) ?? [])}
          listData={row}
          feature="grievance"
          navigation={navigation}
        />
        <CardActions
          showEdit={row.status === 'Reverted'}
          navigation={navigation}
          viewNavigation="viewGrievance"
          editNavigation="EditGrievance"
          listData={row}
          style={styles.actions}
        />
      </>
    )}
  </DetailsCard>
));

const styles = StyleSheet.create({
  actions: { alignSelf: 'flex-end', marginBottom: spacing[4], marginRight: spacing[4] },
});
