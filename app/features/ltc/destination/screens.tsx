import type { FieldList } from '../../../components/common/forms/fields';
import { ProcessId, StatusId } from '../../../core/constants';
import { strings } from '../../../core/strings';
import { cell, lastingDocumentCell, statusCell } from '../../../workflow/requests/cells';
import { choice, employeeFields, longText, text } from '../../../workflow/requests/formFields';
import type { FormMode } from '../../../workflow/requests/RequestModel';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { inStatus } from '../../../workflow/requests/rows';
import { DestinationDetails } from './DestinationDetails';

const { LTCDestination } = strings.LTC;

const fields = (request: DestinationDetails, mode: FormMode): FieldList => [
  ...employeeFields(request),
  {
    ...text('city_applied_for_name', 'City Applied For', 'City Applied For'),
    editable: true,
    errorMessage:
      mode === 'view' || request.city_applied_for_name ? undefined : LTCDestination.CityAppliedErrorMessage,
  },
  { ...choice('state_name', 'State'), search: true, searchText: 'Search State Name' },
  { ...choice('change_city_name', 'Change City Apply For'), search: true, searchText: 'Search City Name' },
  longText('remark', 'Remarks', 'Remarks', 500),
  { id: 'attachment', type: 'attachment', ErrorNotRequired: mode !== 'add' },
];

const attachment = lastingDocumentCell('Attachment', 'proof_path', 'proof_doc_name');

export const [LtcDestinationScreen, LtcDestinationMssScreen, LtcDestinationFormScreen] = requestScreens({
  workflow: 'ltcDestination',
  process: ProcessId.ltcDestinationChange,
  title: LTCDestination.title,
  routes: { own: 'ltcDestination', form: 'DestinationForm' },
  own: ({ LtcStore }) => LtcStore.ltcDestination,
  waiting: ({ LtcStore }) => LtcStore.ltcDestinationMss,
  card: {
    canEdit: inStatus(StatusId.approved, StatusId.reverted),
    own: [attachment],
    waiting: [
      cell('Category', 'category_name'),
      cell('Office', 'office_name'),
      cell('Designation', 'designation_name'),
      cell('Division', 'division_name'),
      attachment,
      statusCell,
    ],
  },
  approval: {},
  form: {
    Model: DestinationDetails,
    fields,
    title: 'Destination Change Request',
    idIn: [],
    done: {
      add: 'Successfully Added LTC Destination Change Request',
      edit: 'Successfully Updated LTC Destination Change Request',
    },
  },
});
