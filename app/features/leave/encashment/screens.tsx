import { Images } from '../../../assets/Images';
import type { FieldList } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { dateFormat } from '../../../core/dates';
import { strings } from '../../../core/strings';
import { cell, rowCell, statusCell } from '../../../workflow/requests/cells';
import {
  choice,
  declaration,
  infoBlock,
  locked,
  longText,
  numeric,
  optional,
  text,
} from '../../../workflow/requests/formFields';
import { withdrawOnly } from '../../../workflow/requests/RequestDescription';
import type { FormMode } from '../../../workflow/requests/RequestModel';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { LeaveEncashmentModelDetails } from './LeaveEncashmentModelDetails';

const { Common, LeaveEncashment } = strings;

const fields = (request: LeaveEncashmentModelDetails, mode: FormMode): FieldList => [
  infoBlock(
    ['Employee Number', Images.user, request.empId],
    ['Employee name', Images.user, request.empName],
    ['Basic Salary', Images.salary, request.basicSalery],
    ['Designation', Images.designation, request.designation],
    ['Division', Images.division, request.divisionName],
  ),
  mode !== 'add' && text('before_Balance', 'Before Balance', 'Before Balance'),
  mode !== 'add' && text('after_Balance', 'After_Balance', 'After Balance'),
  choice('leave_type', 'Leave Type', 'Enter details'),
  locked(numeric('balance_leave', 'Balance Leave *', 'Balance Leave')),
  {
    ...numeric('Leave_Encashed', 'No. Of Leave To Be Encashed *', 'No. Of Leave To Be Encashed'),
    maxLength: 3,
  },
  longText('remarks', 'Remarks *', 'Remarks', 500),
  mode !== 'add' && {
    ...optional(longText('reason', 'Reason(In Case Of Withdraw)*', 'Reason(In Case Of Withdraw)', 500)),
    // a withdrawal asks for its reason and nothing else
    editable: mode !== 'withdraw',
  },
  mode !== 'withdraw' &&
    declaration(
      'check1',
      'I Undertake To Refund Any Difference Between The Amount Admissible Under The Rules And The Amount Drawn By Me.',
    ),
];

export const [LeaveEncashmentScreen, LeaveEncashmentMssScreen, LeaveEncashmentFormScreen] = requestScreens({
  workflow: 'leaveEncashment',
  process: ProcessId.leaveEncashment,
  title: LeaveEncashment.title,
  routes: { own: 'leaveEncashment', form: 'LeaveEncashmentForm' },
  own: ({ LeaveStore }) => LeaveStore.leaveEncashment,
  waiting: ({ LeaveStore }) => LeaveStore.leaveEncashmentMss,
  card: {
    ...withdrawOnly,
    waiting: [
      rowCell(Common.EmployeeID, 'employee_number'),
      rowCell(Common.Office, 'office_name'),
      rowCell(Common.Category, 'category_name'),
      rowCell(Common.Division, 'division_name'),
      rowCell(Common.Cadre, 'cadre_name'),
      rowCell(Common.Leave_Type, 'leave_type_name'),
      cell(Common.Date, ({ requestDate }) => dateFormat(requestDate)),
      rowCell(Common.Encashment, 'leave_encashed'),
      statusCell,
    ],
  },
  approval: {},
  form: {
    Model: LeaveEncashmentModelDetails,
    fields,
    done: { add: LeaveEncashment.add, withdraw: LeaveEncashment.withdraw },
  },
});
