import type { FieldList } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { dashDate } from '../../../core/dates';
import { strings } from '../../../core/strings';
import { statusCell, tableCell } from '../../../workflow/requests/cells';
import { anyDay, initiatorRemarks, photo, supportiveDocument } from '../../../workflow/requests/formFields';
import type { FormMode } from '../../../workflow/requests/RequestModel';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { employeeCells, lastingAttachment } from '../cells';
import { employeeBlock, travelDeclaration, yesOrNo } from '../fields';
import { journeyFields } from './journey';
import { NocVisaDetails, reasonOf } from './NocVisaDetails';

const { NocVisa } = strings;

const fields = (request: NocVisaDetails, mode: FormMode): FieldList => [
  employeeBlock(request, request.passportNumber),
  anyDay('issuedDate', 'Issued Date *'),
  anyDay('expiryDate', 'Expiry Date *'),
  {
    id: 'nocVisaDetails',
    type: 'addForm',
    title: 'Visa Details',
    require: true,
    form: journeyFields(request.countries),
  },
  ...supportiveDocument(request, mode, 'Supportive Document'),
  ...photo(request, mode, 'Upload Photo'),
  travelDeclaration,
  initiatorRemarks,
];

export const [NocVisaScreen, NocVisaMssScreen, NocVisaFormScreen] = requestScreens({
  workflow: 'nocVisa',
  process: ProcessId.nocVisa,
  title: NocVisa.title,
  routes: { own: 'nocVisa', form: 'nocVisaForm' },
  own: ({ NocStore }) => NocStore.nocVisa,
  waiting: ({ NocStore }) => NocStore.nocVisaMss,
  card: {
    own: [lastingAttachment],
    waiting: [
      ...employeeCells('office__type_name'),
      statusCell,
      lastingAttachment,
      tableCell('Visa Details', 'visa_detail', [
        ['From Country', 'from_country'],
        ['To Country', 'to_country'],
        ['Propose From Date', ({ propose_from_date }) => dashDate(propose_from_date)],
        ['Propose To Date', ({ propose_to_date }) => dashDate(propose_to_date)],
        ['Reason', (journey) => reasonOf(journey).reason],
        ['Visa On Arrival', ({ visa_on_arrival }) => yesOrNo(visa_on_arrival)],
      ]),
    ],
  },
  approval: { documents: true },
  form: {
    Model: NocVisaDetails,
    fields,
    title: 'Noc For Visa',
    idIn: ['view'],
    done: { add: NocVisa.add, edit: NocVisa.withdraw },
  },
});
