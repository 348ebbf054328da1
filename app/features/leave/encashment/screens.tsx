import { Images } from '../../../assets/Images';
import type { FieldDescriptor } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { dateFormat } from '../../../core/dates';
import { strings } from '../../../core/strings';
import { cell, rowCell, statusCell } from '../../../workflow/requests/cells';
import { choice, infoBlock, longText, numeric, text } from '../../../workflow/requests/formFields';
import { withdrawOnly } from '../../../workflow/requests/RequestDescription';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { LeaveEncashmentModelDetails } from './LeaveEncashmentModelDetails';

const { Common, LeaveEncashment } = strings;

export const LeaveEncashmentFormData: FieldDescriptor[] = [
  infoBlock(
    ['Employee Number', Images.user],
    ['Employee name', Images.user],
    ['Basic Salary', Images.salary],
    ['Designation', Images.designation],
    ['Division', Images.division],
  ),
  text('before_Balance', 'Before Balance', 'Before Balance'),
  text('after_Balance', 'After_Balance', 'After Balance'),
  choice('leave_type', 'Leave Type', 'Enter details'),
  { ...numeric('balance_leave', 'Balance Leave *', 'Balance Leave'), editable: true },
  {
    ...numeric('Leave_Encashed', 'No. Of Leave To Be Encashed *', 'No. Of Leave To Be Encashed'),
    maxLength: 3,
    isNotrequire: true,
  },
  longText('remarks', 'Remarks *', 'Remarks', 500),
  longText('reason', 'Reason(In Case Of Withdraw)*', 'Reason(In Case Of Withdraw)', 500),
  {
    id: 'check1',
    type: 'checkbox',
    name: 'I Undertake To Refund Any Difference Between The Amount Admissible Under The Rules And The Amount Drawn By Me.',
  },
];

const hiddenIn = {
  add: ['before_Balance', 'after_Balance', 'reason'],
  withdraw: ['check1'],
  edit: [],
  view: [],
};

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
    fields: LeaveEncashmentFormData,
    hidesFieldErrorsIn: ['withdraw'],
    info: ({ empId, empName, basicSalery, designation, divisionName }) => [
      empId,
      empName,
      basicSalery,
      designation,
      divisionName,
    ],
    hidden: (_request, mode) => hiddenIn[mode],
    // a withdrawal asks for its reason and nothing else
    arrange: (fields, _request, mode) => {
      const reason = fields.find(({ id }) => id === 'reason');
      if (reason?.type !== 'input') return;
      if (mode === 'withdraw') reason.editable = false;
      if (mode === 'view') reason.placeHolder = 'N/A';
    },
    done: { add: LeaveEncashment.add, withdraw: LeaveEncashment.withdraw },
  },
});
