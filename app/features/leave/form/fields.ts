import { Images } from '../../../assets/Images';
import type { FieldList, FieldOf } from '../../../components/common/forms/fields';
import {
  choice,
  infoBlock,
  lockAll,
  lockedIf,
  note,
  text,
  time,
} from '../../../workflow/requests/formFields';
import type { LeaveDetails } from './LeaveDetails';

export type LeaveFormMode = 'add' | 'edit' | 'view' | 'withdraw' | 'cancel' | 'intimation';

const captioned = (id: string, caption: string): FieldOf<'input'> => ({
  ...text(id, caption, caption),
  maxLength: 100,
});

/** The leave itself. What a field that is not there holds is kept, but not sent. */
const upToReason = (leave: LeaveDetails): FieldList => [
  infoBlock(
    ['Employee name', Images.user, leave.empName],
    ['Office', Images.office, leave.office],
    ['Division', Images.division, leave.divisionName],
    ['Designation', Images.designation, leave.designation],
  ),
  lockedIf(leave.keepsType, choice('leave_master_id', 'Leave Type', 'Leave Type')),
  {
    id: 'from_date',
    type: 'from_to_date',
    placeHolder: 'From',
    require: true,
    fromKey: 'from_date_leave',
    toKey: 'to_date',
  },
  leave.hasSession && choice('session_nid', 'Session', 'Please Select Session'),
  leave.isHalfPay && choice('is_medical', 'Is Medical', 'Select Is Medical'),
  leave.isMedical && note('medicalNote', '1 medical leave=2 HPL'),
  choice('is_outstation_leave', 'Whether Going Out Of Station', 'Whether Going Out Of Station'),
  leave.isOutstation && {
    id: 'from_date1',
    type: 'from_to_date',
    placeHolder: 'From',
    fromHeaderName: 'Outstation From',
    toHeaderName: 'Outstation To',
    require: true,
    fromKey: 'outstation_from',
    toKey: 'outstation_to',
  },
  leave.isOutstation && time('outstationFromTime', 'Outstation From Time *'),
  leave.isOutstation && time('outstationToTime', 'Outstation To Time *'),
  {
    id: 'reason_id',
    type: 'reason',
    placeHolder: 'Please Select Reason *',
    headerName: 'Reason *',
    name: 'Reason',
    require: true,
    data: [],
  },
];

const applied = (leave: LeaveDetails): FieldList => [
  ...upToReason(leave),
  { ...captioned('duration', 'Duration'), editable: true, isNotrequire: true },
  { ...captioned('address', 'Complete Address During Leave Period *'), section: 'While you are away' },
  { ...captioned('contact_details', 'Contact Details During Leave Period *'), keyboardType: 'numeric' },
  {
    id: 'responsible_employee_codes',
    type: 'findEmp',
    placeHolder: 'Find Employee',
    require: true,
    title: 'Link Officer In Absence',
  },
  { id: 'attachment', type: 'attachment', ErrorNotRequired: !leave.needsDocument },
];

const joining: FieldList = [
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

export function leaveFields(leave: LeaveDetails, mode: LeaveFormMode): FieldList {
  if (mode === 'add') return applied(leave);
  if (mode === 'intimation') return [...lockAll(upToReason(leave)), ...joining];
  if (mode !== 'edit') return lockAll(applied(leave));
  return [
    ...applied(leave),
    {
      ...text('alteration_remarks', 'Alteration remarks *', 'Update Remarks'),
      isHeader: true,
      isInnerHeader: true,
      maxLength: 100,
    },
  ];
}
