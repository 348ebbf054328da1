import { Images } from '../../../assets/Images';
import type { FieldDescriptor, FieldOf } from '../../../components/common/fields';
import { infoBlock, longText } from '../../../workflow/requests/formFields';

const time = (id: string, name: string): FieldOf<'timeInput'> => ({
  id,
  type: 'timeInput',
  name,
  placeHolder: name,
  locale: 'en-UK',
  editable: true,
});

/** One day of a request. What is locked opens by the type of the request, but for the recorded times. */
export const dayFields: FieldDescriptor[] = [
  {
    id: 'regularizationDate',
    type: 'dateInput',
    name: 'Select Date *',
    placeHolder: 'DD-MM-YYYY',
    minimumDate: '0000-00-00',
    require: true,
  },
  {
    id: 'requestType',
    type: 'picker',
    name: 'Request Type *',
    placeHolder: 'Select',
    TopHeaderTitleHide: false,
    require: true,
    data: [],
  },
  time('inTime', 'In Time'),
  time('outTime', 'Out Time'),
  time('regularizedInTime', 'Regularized In Time'),
  time('regularizedOutTime', 'Regularized Out Time'),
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

export const withdrawRemarks = longText('withdrawRemarks', 'Withdrawal Remarks *', 'Withdrawal Remarks', 500);
