import { Images } from '../../../assets/Images';
import type { FieldDescriptor } from '../../../components/common/forms/fields';
import { choice, date, infoBlock, longText, time } from '../../../workflow/requests/formFields';

const lockedTime = (id: string, name: string): FieldDescriptor => ({
  ...time(id, name),
  require: false,
  editable: true,
});

/** One day of a request. What is locked opens by the type of the request, but for the recorded times. */
export const dayFields: FieldDescriptor[] = [
  date('regularizationDate', 'Select Date *', '0000-00-00'),
  choice('requestType', 'Request Type *'),
  lockedTime('inTime', 'In Time'),
  lockedTime('outTime', 'Out Time'),
  lockedTime('regularizedInTime', 'Regularized In Time'),
  lockedTime('regularizedOutTime', 'Regularized Out Time'),
  {
    ...longText('description', 'Add the Description(if other) *', 'Add the Description(if other)'),
    name: 'Add the Description(if other) *',
    require: false,
    editable: true,
    isNotrequire: true,
  },
];

export const AttendanceRegularizationFormData: FieldDescriptor[] = [
  infoBlock(
    ['Employee Number', Images.user],
    ['Employee Name', Images.user],
    ['Division', Images.division],
    ['Designation', Images.designation],
  ),
  {
    id: 'attendanceRegularizationDetails',
    type: 'addForm',
    title: 'Attendance Regularization *',
    require: true,
    // the days are added by the form itself, with the times recorded
    disableAddData: true,
  },
  longText('reasonForRaisingRequest', 'Reason For Raising Request *   ', 'Reason For Raising Request'),
  { id: 'supportiveDocument', type: 'input', headerName: 'Supportive Document', isInputHide: true },
  {
    id: 'supportiveDocumentAttachment',
    type: 'attachment',
    size: 20,
    attachType: ['application/pdf'],
    ErrorNotRequired: true,
  },
];
