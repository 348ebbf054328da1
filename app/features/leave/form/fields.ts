import { Images } from '../../../assets/Images';
import type { FieldDescriptor, FieldOf } from '../../../components/common/forms/fields';
import { choice, infoBlock, text, time } from '../../../workflow/requests/formFields';
import type { LeaveDetails } from './LeaveDetails';

const captioned = (id: string, caption: string): FieldOf<'input'> => ({
  ...text(id, caption, caption),
  maxLength: 100,
});

const upToReason: FieldDescriptor[] = [
  infoBlock(
    ['Employee name', Images.user],
    ['Office', Images.office],
    ['Division', Images.division],
    ['Designation', Images.designation],
  ),
  choice('leave_master_id', 'Leave Type', 'Leave Type'),
  {
    id: 'from_date',
    type: 'from_to_date',
    placeHolder: 'From',
    require: true,
    fromKey: 'from_date_leave',
    toKey: 'to_date',
  },
  choice('session_nid', 'Session', 'Please Select Session'),
  choice('is_medical', 'Is Medical', 'Select Is Medical'),
  {
    id: 'medicalNote',
    type: 'input',
    headerName: '1 medical leave=2 HPL',
    isInputHide: true,
    isNotrequire: true,
  },
  choice('is_outstation_leave', 'Whether Going Out Of Station', 'Whether Going Out Of Station'),
  {
    id: 'from_date1',
    type: 'from_to_date',
    placeHolder: 'From',
    fromHeaderName: 'Outstation From',
    toHeaderName: 'Outstation To',
    require: true,
    fromKey: 'outstation_from',
    toKey: 'outstation_to',
  },
  time('outstationFromTime', 'Outstation From Time *'),
  time('outstationToTime', 'Outstation To Time *'),
  {
    id: 'reason_id',
    type: 'reason',
    placeHolder: 'Please Select Reason *',
    headerName: 'Reason *',
    name: 'Reason',
    require: true,
    data: [],
    inputRefId: 'comment',
  },
];

export const ApplyLeaveFormData: FieldDescriptor[] = [
  ...upToReason,
  { ...captioned('duration', 'Duration'), editable: true, isNotrequire: true },
  captioned('address', 'Complete Address During Leave Period *'),
  { ...captioned('contact_details', 'Contact Details During Leave Period *'), keyboardType: 'numeric' },
  {
    id: 'responsible_employee_codes',
    type: 'findEmp',
    placeHolder: 'Find Employee',
    require: true,
    title: 'Link Officer In Absence',
  },
  { id: 'attachment', type: 'attachment', ErrorNotRequired: true },
];

const editRemarks: FieldDescriptor = {
  ...text('alteration_remarks', 'Alteration remarks *', 'Update Remarks'),
  isHeader: true,
  isInnerHeader: true,
  maxLength: 100,
};

const joining: FieldDescriptor[] = [
  {
    id: 'date_resume',
    type: 'dateInput',
    name: 'Date Resumed on',
    placeHolder: 'DD-MM-YYYY',
    minimumDate: '1950-01-01',
    maximumDate: '2050-01-01',
  },
  { id: 'alteration_remarks', type: 'input', placeHolder: 'Update remarks', require: true, maxLength: 100 },
  { id: 'joining_attachment', type: 'attachment', ErrorNotRequired: true },
];

const lock = (fields: FieldDescriptor[]): FieldDescriptor[] =>
  fields.map((field) => ({ ...field, editable: true }));

export type LeaveFormMode = 'add' | 'edit' | 'view' | 'withdraw' | 'cancel' | 'intimation';

/** The fields of a form in its mode, also those that show only after certain choices. */
export function fieldsFor(mode: LeaveFormMode): FieldDescriptor[] {
  if (mode === 'add') return ApplyLeaveFormData;
  if (mode === 'edit') return [...ApplyLeaveFormData, editRemarks];
  if (mode === 'intimation') return [...lock(upToReason), ...joining];
  return lock(ApplyLeaveFormData);
}

/** The choices on which fields depend. What a hidden field holds is kept, but not sent. */
const conditions: Record<string, (leave: LeaveDetails) => boolean> = {
  session_nid: (leave) => leave.hasSession,
  is_medical: (leave) => leave.isHalfPay,
  medicalNote: (leave) => leave.isMedical,
  from_date1: (leave) => leave.isOutstation,
  outstationFromTime: (leave) => leave.isOutstation,
  outstationToTime: (leave) => leave.isOutstation,
};

export const shownFields = (fields: FieldDescriptor[], leave: LeaveDetails): FieldDescriptor[] =>
  fields.filter(({ id = '' }) => conditions[id]?.(leave) ?? true);
