import { Images } from '../../assets/Images';
import type { FieldList } from '../../components/common/forms/fields';
import { ProcessId } from '../../core/constants';
import { dateFormat, formatDay, today } from '../../core/dates';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { choice, date, infoBlock, longText, text } from '../../workflow/requests/formFields';
import type { CardProps } from '../../workflow/requests/RequestCard';
import type { FormMode } from '../../workflow/requests/RequestModel';
import { formScreen, ListScreen } from '../../workflow/requests/RequestScreens';
import { GrievanceCard } from './GrievanceCard';
import { GrievanceDetails, SHORTEST_DESCRIPTION } from './GrievanceDetails';

const { Grievance } = strings;

const drawCard = (card: CardProps) => <GrievanceCard {...card} />;

export const MyGrievanceScreen = (screen: ScreenProps) => (
  <ListScreen
    {...screen}
    side="Ess"
    title={Grievance.title}
    list={useStores().EmpRelationStore.myGrievanceList}
    form="applyGrievance"
    drawCard={drawCard}
  />
);

const fields = (grievance: GrievanceDetails, mode: FormMode): FieldList => {
  const isView = mode === 'view';
  // a new grievance shows its date month first
  const day = mode === 'add' ? formatDay(today(), 'MM-DD-YYYY') : dateFormat(grievance.row?.requestDate);
  return [
    infoBlock(['Grievance ID', Images.user, grievance.uniqueId], ['Grievance Date', Images.calendar, day]),
    choice('grievance_category_id', 'Grievance category'),
    date('incident_date', isView ? 'Select Incident Date' : 'Incident Date', '2000-01-01', today()),
    grievance.grievance_ref_id.length > 0 &&
      choice('grievance_ref_id', isView ? 'Grievance Reference ID (If any)' : 'Reference ID (If any)'),
    { ...text('subject', 'Subject', 'Subject'), maxLength: 500 },
    { ...longText('description', 'Description', 'Description', 500), minLength: SHORTEST_DESCRIPTION },
    { id: 'attachment', type: 'attachment' },
    mode === 'edit' && { ...text('remarks', 'Remarks', 'Remarks'), maxLength: 500 },
  ];
};

export const GrievanceFormScreen = formScreen({
  process: ProcessId.grievanceId,
  title: 'Grievance',
  routes: { own: 'myGrievance' },
  own: ({ EmpRelationStore }) => EmpRelationStore.myGrievanceList,
  form: {
    Model: GrievanceDetails,
    fields,
    idIn: [],
    help: [],
    done: { add: 'Successfully Apply Grievance', edit: Grievance.grievanceUpdatedSuccessfully },
  },
});
