import type { FieldList } from '../../components/common/forms/fields';
import { ProcessId } from '../../core/constants';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { ServiceEnum } from '../../services/ServiceEnum';
import type { SupplementProps } from '../../workflow/approval/decision';
import {
  type CellOf,
  dateCell,
  lastingDocumentCell,
  rowCell,
  statusCell,
} from '../../workflow/requests/cells';
import {
  choice,
  closedIf,
  date,
  document,
  employeeFields,
  locked,
  lockedIf,
  longText,
  text,
} from '../../workflow/requests/formFields';
import type { FormMode } from '../../workflow/requests/RequestModel';
import { requestScreens } from '../../workflow/requests/RequestScreens';
import { DoubleHraDetails } from './DoubleHraDetails';
import { PeriodInput } from './PeriodInput';

const { Common, DoubleEstablishment } = strings;

const captioned = (id: string, headerName: string) => text(id, headerName, headerName);

const fields = (request: DoubleHraDetails, mode: FormMode): FieldList => [
  ...employeeFields(request),
  locked(captioned('current_posting_name', 'Current Place Of Posting')),
  { ...date('reporting_date', 'Date Of Reporting'), editable: true, isNotrequire: true },
  date('effective_date', 'Date Of Effect Of Double Establishment *'),
  {
    ...choice('current_city_id', 'Previous Place Of Posting *'),
    search: true,
    searchText: 'Search City',
  },
  { ...document('attachment', 'Upload Proof Document *'), isAskedAnew: true },
  {
    id: 'family_kept_at_last_place_of_posting',
    type: 'MultiRadio',
    headerName: 'Whether family is kept at last place of posting',
    data: request.family_kept_at_last_place_of_posting,
  },
  closedIf(
    !request.isFamilyKept,
    captioned('address_where_family_maintain', 'Address Where Family Maintain *'),
  ),
  {
    id: 'ta_benefits_claims',
    type: 'MultiRadio',
    headerName: 'Whether TA benefits have been claimed for family on transfer to NE',
    data: request.ta_benefits_claims,
  },
  longText('remark', 'Remarks *', 'Remarks *', 500),
  lockedIf(mode === 'edit', {
    id: 'undertaking',
    type: 'checkbox',
    name: 'I undertake that the facts mentioned above are correct as per best of my knowledge. This is also to certify that I am maintaining/retaining my family at previous place of posting (last station of posting before transfer to new place of posting) in owned/hired private accommodation and no TTA is claimed by me. I will inform to the corporation, once any changes including but not limited to shifting of family is effected.',
  }),
];

const attachment = lastingDocumentCell('Attachment', 'document_path', 'document_name');

/** The days between which the establishment is granted stand on the card once both are known. */
const grantedDay =
  (name: string, key: string): CellOf =>
  (row) =>
    row.details?.start_date && row.details.end_date ? dateCell(name, key)(row) : undefined;

/** The first who decides enters those days. */
export function EffectiveDates(props: SupplementProps) {
  const { GlobalStore } = useStores();
  const { id, details } = props.row;
  if (details?.start_date || details?.end_date) return null;
  return (
    <PeriodInput
      {...props}
      from="Effective from Date"
      to="Effective to Date"
      send={({ from_date, to_date }) =>
        GlobalStore.call('put', `${ServiceEnum.DoubleHraReview}/${id}`, {
          start_date: from_date,
          end_date: to_date,
        })
      }
    />
  );
}

export const [DoubleEstablishmentScreen, DoubleEstablishmentMssScreen, DoubleEstablishmentFormScreen] =
  requestScreens({
    workflow: 'doubleHra',
    process: ProcessId.doubleEstablishment,
    title: DoubleEstablishment.title,
    routes: { own: 'doubleEstablishment', form: 'DoubleEstablishmentForm' },
    own: ({ DoubleHraStore }) => DoubleHraStore.doubleHraData,
    waiting: ({ DoubleHraStore }) => DoubleHraStore.doubleHraDataMss,
    card: {
      own: [attachment],
      waiting: [
        rowCell(Common.Office, 'office_name'),
        rowCell(Common.Category, 'category_name'),
        grantedDay('Effective From Date', 'start_date'),
        grantedDay('Effective To Date', 'end_date'),
        rowCell(Common.Designation, 'designation_name'),
        rowCell(Common.Division, 'division_name'),
        attachment,
        statusCell,
      ],
    },
    approval: { Supplement: EffectiveDates, noRemarks: { dispatch: 'Please enter approver remarks' } },
    form: {
      Model: DoubleHraDetails,
      fields,
      idIn: [],
      help: [ProcessId.doubleEstablishment, ProcessId.doubleEstablishmentRequest],
      done: {
        add: 'Successfully Added Double Establishment',
        edit: 'Successfully Updated Double Establishment',
      },
    },
  });
