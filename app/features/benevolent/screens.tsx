import { Images } from '../../assets/Images';
import type { FieldDescriptor, FieldList } from '../../components/common/forms/fields';
import { ProcessId } from '../../core/constants';
import { dashDate } from '../../core/dates';
import { strings } from '../../core/strings';
import { type CellOf, cell, documentCell, statusCell } from '../../workflow/requests/cells';
import { choice, document, infoBlock, longText, numeric } from '../../workflow/requests/formFields';
import type { FormMode } from '../../workflow/requests/RequestModel';
import { requestScreens } from '../../workflow/requests/RequestScreens';
import type { RequestRow } from '../../workflow/requests/rows';
import { BenevolentModelDetails } from './BenevolentModelDetails';
import { SanctionInput } from './SanctionInput';

const { Benevolent } = strings;

const granted = (id: string, headerName: string): FieldDescriptor => numeric(id, headerName, 'Enter details');

const fields = (request: BenevolentModelDetails, mode: FormMode): FieldList => [
  infoBlock(
    ['Employee Number', Images.user, request.empId],
    ['Employee name', Images.PayScale, request.empName],
    ['CPF Number', Images.Leave, request.cpfNumber],
    ['Designation', Images.Leave, request.designation],
    ['Division', Images.designation, request.divisionName],
    ['Date of joining', Images.division, dashDate(request.dateOfJoining)],
    ['Nature Of Appointment', Images.division, request.joiningModeName],
    ['Basic Pay', Images.division, request.basicSalery],
    ['Bank/Acc N0.', Images.division, request.bankAccountNumber],
  ),
  {
    ...choice('reason_type_id', 'Reason *', 'Enter details'),
    search: true,
    searchText: 'Search Reason',
  },
  { ...numeric('advance_amount', 'Advance Amount *', 'Enter details'), maxLength: 7 },
  { ...numeric('no_of_instalments', 'Number Of Installment *', 'Enter details'), maxLength: 2 },
  longText('remark', 'Remarks *', 'Remarks', 500),
  mode === 'view' && granted('sanction', 'Sanction'),
  mode === 'view' && granted('fund', 'Fund'),
  document('attachment', 'Attachment'),
];

const attachment = documentCell(
  'Attachment',
  'benevolent_fund_dossier_path',
  'benevolent_fund_dossier_doc_name',
);

/** Who only passes the request on need not see what was granted. */
const toDeciders =
  (cellOf: CellOf): CellOf =>
  (row: RequestRow) =>
    row.can_dispatch ? undefined : cellOf(row);

export const [BenevolentScreen, BenevolentMssScreen, BenevolentFormScreen] = requestScreens({
  workflow: 'benevolent',
  process: ProcessId.benevolent,
  title: Benevolent.title,
  routes: { own: 'benevolent', form: 'BenevolentFrom' },
  own: ({ BenevolentStore }) => BenevolentStore.benevolentListing,
  waiting: ({ BenevolentStore }) => BenevolentStore.benevolentMss,
  card: {
    own: [attachment],
    waiting: [
      cell('Designation', 'designation_name'),
      cell('Division', 'division_name'),
      cell('CPF No', 'cpf_no'),
      toDeciders(cell('Principle Amount', 'principal_amount')),
      toDeciders(cell('Sanction Amount', 'sanction_amount')),
      toDeciders(cell('Interest Amount', 'interest_amount')),
      toDeciders(cell('Interest Rate', 'interest_rate')),
      toDeciders(cell('Instalment Number', 'installment_no')),
      cell('No of Instalments', 'no_of_instalments'),
      statusCell,
      attachment,
    ],
  },
  approval: { Supplement: SanctionInput },
  form: {
    Model: BenevolentModelDetails,
    fields,
    idIn: [],
    done: { add: Benevolent.add, edit: Benevolent.update },
  },
});
