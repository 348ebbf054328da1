import { Images } from '../../../assets/Images';
import type { FieldDescriptor, FieldList } from '../../../components/common/forms/fields';
import {
  anyDay,
  choice,
  infoBlock,
  longText,
  supportiveDocument,
  time,
  withdrawalRemarks,
} from '../../../workflow/requests/formFields';
import type { FormMode } from '../../../workflow/requests/RequestModel';
import type { AttendanceRegularizationDetails } from './AttendanceRegularizationDetails';
import { DayEntry } from './DayEntry';

/** One day of a request. The type of the request opens what it asks for. */
const dayFields = (day: DayEntry): FieldList => {
  const asked = (id: string, field: FieldDescriptor): FieldDescriptor => {
    const isAsked = day.asked.includes(id);
    return { ...field, require: isAsked, editable: !isAsked, waits: true };
  };
  const recorded = (id: string, name: string) => ({ ...time(id, name), require: false, editable: true });
  const description = 'Add the Description(if other) *';
  return [
    { ...anyDay('regularizationDate', 'Select Date *'), dateFormet: 'DD/MM/YYYY' },
    choice('requestType', 'Request Type *'),
    recorded('inTime', 'In Time'),
    recorded('outTime', 'Out Time'),
    asked('regularizedInTime', time('regularizedInTime', 'Regularized In Time')),
    asked('regularizedOutTime', time('regularizedOutTime', 'Regularized Out Time')),
    asked('description', {
      ...longText('description', description, 'Add the Description(if other)'),
      name: description,
      isNotrequire: !day.asked.includes('description'),
    }),
  ];
};

export const fields = (request: AttendanceRegularizationDetails, mode: FormMode): FieldList => [
  infoBlock(
    ['Employee Number', Images.user, request.empId],
    ['Employee Name', Images.user, request.empName],
    ['Division', Images.division, request.divisionName],
    ['Designation', Images.designation, request.designation],
  ),
  {
    id: 'attendanceRegularizationDetails',
    type: 'addForm',
    title: 'Attendance Regularization *',
    require: true,
    entry: () => new DayEntry(request),
    form: dayFields,
    accept: (day: DayEntry) => day.accept(),
  },
  longText('reasonForRaisingRequest', 'Reason For Raising Request *   ', 'Reason For Raising Request'),
  ...supportiveDocument(request, mode, 'Supportive Document'),
  withdrawalRemarks(mode, 'withdrawRemarks'),
];
