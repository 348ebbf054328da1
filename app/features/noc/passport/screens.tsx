import type { FieldDescriptor, FieldList } from '../../../components/common/forms/fields';
import { ProcessId, StatusId } from '../../../core/constants';
import { dashDate } from '../../../core/dates';
import { strings } from '../../../core/strings';
import { statusCell } from '../../../workflow/requests/cells';
import {
  anyDay,
  choice,
  date,
  known,
  longText,
  photo,
  supportiveDocument,
} from '../../../workflow/requests/formFields';
import type { FormMode } from '../../../workflow/requests/RequestModel';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { inStatus } from '../../../workflow/requests/rows';
import { employeeCells, lastingAttachment } from '../cells';
import { passportDeclaration, permanentAddress, presentAddress } from '../fields';
import { NocPassportDetails } from './NocPassportDetails';

const { NocPassport } = strings;

const employeeFields = (request: NocPassportDetails): FieldDescriptor[] => [
  { ...date('request_date', 'Requested Date'), initialDate: request.presentDay, editable: true },
  known('empNum', 'Employee Number', request.empId),
  known('empName', 'Employee Name', request.empName),
  known('designation_name', 'Designation', request.designation),
  known('father_name', 'Father/Husband Name', request.fatherName),
  known('date_of_birth', 'Date of Birth (DOB)', dashDate(request.dob)),
  known('date_of_joining', 'Date of Joining (DOJ) QEB', dashDate(request.dateOfJoining)),
  known('present_address', 'Present Address', presentAddress(request)),
  known('permanent_address', 'Permanent Address', permanentAddress(request)),
  known('category_name', 'Category', request.categoryTitle),
  known('division_name', 'Division', request.divisionName),
  known('office_name', 'Office', request.office),
  known('office_type', 'Office Type', request.officeTypeName),
];

const fields = (request: NocPassportDetails, mode: FormMode): FieldList => [
  ...employeeFields(request),
  choice('passport_type_id', 'Passport Application'),
  ...(request.hasPassport
    ? [
        known('pass_num', 'Passport Number'),
        { ...anyDay('issue_date', 'Issued Date'), maximumDate: request.expire_date },
        date('expire_date', 'Expiry Date', request.issue_date || '0000-00-00'),
      ]
    : []),
  longText('remarks', 'Initiator Remarks', 'Initiator Remarks'),
  mode !== 'view' && { ...passportDeclaration, require: true },
  ...supportiveDocument(request, mode, 'Supportive Document', 'supportiveAttachment'),
  ...photo(request, mode, 'Upload Photo *', 'attachment'),
];

export const [NocPassportScreen, NocPassportMssScreen, NocPassportFormScreen] = requestScreens({
  workflow: 'nocPassport',
  process: ProcessId.nocPassport,
  title: NocPassport.title,
  routes: { own: 'nocPassport', form: 'nocPassportForm' },
  own: ({ NocStore }) => NocStore.nocPassport,
  waiting: ({ NocStore }) => NocStore.nocPassportMss,
  card: {
    canEdit: inStatus(StatusId.reverted, StatusId.approved),
    own: [lastingAttachment],
    waiting: [...employeeCells('office_type_name'), lastingAttachment, statusCell],
  },
  approval: {},
  form: {
    Model: NocPassportDetails,
    fields,
    idIn: [],
    done: { add: 'Successfully Added NOC for Passport', edit: 'Updated Successfully' },
  },
});
