import type { FieldList } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { dashDate } from '../../../core/dates';
import { strings } from '../../../core/strings';
import { cell, dateCell, itself, statusCell, tableCell } from '../../../workflow/requests/cells';
import { anyDay, initiatorRemarks, note, supportiveDocument } from '../../../workflow/requests/formFields';
import type { FormMode } from '../../../workflow/requests/RequestModel';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { attachment } from '../cells';
import { employeeBlock, travelDeclaration, yesOrNo } from '../fields';
import { NocLeaveCountryDetails } from './NocLeaveCountryDetails';
import { visaFields } from './visa';

const { Common, NocLeaveCountry } = strings;

const fields = (request: NocLeaveCountryDetails, mode: FormMode): FieldList => [
  employeeBlock(request, request.passportNumber),
  anyDay('passportIssuedDate', 'Passport Issued Date *'),
  anyDay('passportExpiryDate', 'Passport Expiry Date *'),
  note('leaveSanctioned', 'Leave Sanctioned'),
  anyDay('leaveSanctionedFrom', 'From Date *'),
  anyDay('leaveSanctionedTo', 'To Date *'),
  {
    id: 'nocLeaveCountryDetails',
    type: 'addForm',
    title: 'Visa Details',
    require: true,
    form: visaFields(request.countries),
  },
  ...supportiveDocument(request, mode, 'Supportive Document'),
  initiatorRemarks,
  { ...travelDeclaration, require: true },
];

export const [NocLeaveCountryScreen, NocLeaveCountryMssScreen, NocLeaveCountryFormScreen] = requestScreens({
  workflow: 'nocLeaveCountry',
  process: ProcessId.nocLeaveCountry,
  title: NocLeaveCountry.title,
  routes: { own: 'nocLeaveCountry', form: 'nocLeaveCountryForm' },
  own: ({ NocLeaveCountryStore }) => NocLeaveCountryStore.nocLeaveCountry,
  waiting: ({ NocLeaveCountryStore }) => NocLeaveCountryStore.nocLeaveCountryMss,
  card: {
    own: [attachment],
    waiting: [
      cell(Common.FatherName, 'father_name'),
      dateCell(Common.dob, 'dob'),
      dateCell(Common.dateOfJoiningQEB, 'doj'),
      cell(Common.Designation, 'designation'),
      cell(Common.Category, 'category_name'),
      cell(Common.Division, 'division'),
      cell(Common.Office, 'office_name'),
      cell(Common.OfficeType, 'office_type_name'),
      cell(NocLeaveCountry.passportNumber, 'passport_no'),
      dateCell(NocLeaveCountry.passportIssuedDate, 'passport_issue_date'),
      dateCell(NocLeaveCountry.passportExpiryDate, 'passport_expiry_date'),
      cell(Common.initiatorRemarks, 'remark'),
      statusCell,
      attachment,
      tableCell('Leave Sanctioned', itself, [
        ['From Date', ({ leave_sanction_from }) => dashDate(leave_sanction_from)],
        ['To Date', ({ leave_sanction_to }) => dashDate(leave_sanction_to)],
      ]),
      tableCell('Visa Details', 'visa_details', [
        ['Visa Number', 'visa_no'],
        ['From Country', 'from_country'],
        ['To Country', 'to_country'],
        ['From Date', ({ leave_permission_from }) => dashDate(leave_permission_from)],
        ['To Date', ({ leave_permission_to }) => dashDate(leave_permission_to)],
        ['Visa Issued Date', ({ visa_issue_date }) => dashDate(visa_issue_date)],
        ['Visa Expiry Date', ({ visa_expire_date }) => dashDate(visa_expire_date)],
        ['On Arrival', ({ visa_on_arrival }) => yesOrNo(visa_on_arrival)],
      ]),
    ],
  },
  approval: { documents: true },
  form: {
    Model: NocLeaveCountryDetails,
    fields,
    idIn: ['view'],
    done: { add: Common.requestAdd, edit: Common.requestUpdate },
  },
});
