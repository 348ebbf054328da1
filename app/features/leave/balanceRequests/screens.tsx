import { Images } from '../../../assets/Images';
import type { FieldList } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { dateFormat } from '../../../core/dates';
import { strings } from '../../../core/strings';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { cell, documentCell, statusCell } from '../../../workflow/requests/cells';
import { choice, document, infoBlock, longText, numeric } from '../../../workflow/requests/formFields';
import type { FormMode } from '../../../workflow/requests/RequestModel';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { LeaveBalanceNewDetailsModel } from './LeaveBalanceNewDetailsModel';

const { Common, LeaveBalanceNew } = strings;

const fields = (request: LeaveBalanceNewDetailsModel, mode: FormMode): FieldList => [
  infoBlock(
    ['Requested Date', Images.Leave, dateFormat(request.requestDate)],
    ['Employee Number', Images.user, request.empId],
    ['Employee Name', Images.user, request.empName],
    ['Office', Images.office, request.office],
    ['Approved No of Leaves', Images.office, request.approvedNoOfLeaves],
  ),
  choice('leaveType', 'Leave Type *'),
  numeric('numberOfDays', 'Number Of Days *', 'Number Of Days *'),
  longText('remarks', 'Remarks *   ', 'Remarks'),
  { ...document('uploadedDocument', 'Upload Document *'), ErrorNotRequired: mode !== 'add' },
];

const leaveType = cell(LeaveBalanceNew.leaveType, 'leave_name');

export const [LeaveBalanceNewScreen, LeaveBalanceNewMssScreen, LeaveBalanceNewFormScreen] = requestScreens({
  workflow: 'leaveBalanceNew',
  process: ProcessId.leaveBalanceNew,
  title: LeaveBalanceNew.title,
  routes: { own: 'leaveBalanceNew', form: 'leaveBalanceNewForm' },
  own: ({ LeaveStore }) => LeaveStore.leaveBalanceNew,
  waiting: ({ LeaveStore }) => LeaveStore.leaveBalanceNewMss,
  card: {
    own: [leaveType],
    waiting: [
      cell(Common.Office, 'office_name'),
      leaveType,
      cell(LeaveBalanceNew.numberOfDays, 'no_of_days'),
      cell(LeaveBalanceNew.approvedNoOfDays, 'approved_no_of_days'),
      statusCell,
      cell(Common.Remarks, 'remarks'),
      documentCell(Common.Attachment, 'document_path', 'document_name'),
    ],
    canEdit: ({ access }) => access === 'EDIT',
  },
  approval: {
    documents: true,
    amount: {
      label: LeaveBalanceNew.approvedNoOfDays,
      from: 'approved_no_of_days',
      max: 'no_of_days',
      tooMuch: 'Approved no Of days cannot be greater than  total no of days',
      send: ({ GlobalStore }, { id }, days) =>
        GlobalStore.call('post', `${ServiceEnum.leaveBalance}/${id}/update-status`, {
          id,
          approved_balance: days,
        }),
    },
  },
  form: {
    Model: LeaveBalanceNewDetailsModel,
    fields,
    done: { add: Common.requestAdd, edit: Common.requestUpdate },
  },
});
