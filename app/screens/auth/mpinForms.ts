/*
 * Describes the fields of the two MPIN forms as constant data for MpinForm.
 */
import type { FieldDescriptor } from '../../components/common/forms/fields';

/**
 * Shared by the employee id and the MPIN fields, so a change of maxLength here affects both.
 */
const digits = { type: 'input', require: true, maxLength: 6, keyboardType: 'numeric' } as const;
const newMpin = { ...digits, secureTextEntry: true, autoComplete: 'off' } as const;

/**
 * The const assertion keeps the ids as literal types, and satisfies checks the shape without
 * widening them. Months count from 0, so the earliest date is 1 January 1900.
 */
export const CreateMpinForm = [
  { ...digits, id: 'employeeId', placeHolder: 'Employee ID', autoComplete: 'username' },
  {
    type: 'naitveDateInput',
    id: 'dob',
    placeHolder: 'DOB',
    dateFormet: 'DD/MM/YYYY',
    minimumDate: new Date(1900, 0, 1),
  },
  { ...newMpin, id: 'otp', placeHolder: 'New MPIN' },
  { ...newMpin, id: 'confirm_otp', placeHolder: 'Confirm New MPIN' },
] as const satisfies readonly FieldDescriptor[];

export const ResetMpinForm = [
  { ...digits, id: 'employeeId', placeHolder: 'Employee Id', autoComplete: 'username' },
  { ...newMpin, id: 'mpin', placeHolder: 'New MPIN' },
  { ...newMpin, id: 'mpin_confirm', placeHolder: 'Confirm New MPIN' },
] as const satisfies readonly FieldDescriptor[];
