import type { ComponentType } from 'react';
import { AddExpense } from '../fields/AddExpense';
import { AddOwner } from '../fields/AddOwner';
import { AddViewFooter } from '../fields/AddViewFooter';
import { AddViewTable } from '../fields/AddViewTable';
import { AttachmentFrom } from '../fields/AttachmentFrom';
import { Checkbox } from '../fields/Checkbox';
import { DateInput } from '../fields/DateInput';
import { FindEmployee } from '../fields/FindEmployee';
import { FloatingLabelInput } from '../fields/FloatingLabelInput';
import { FormButton } from '../fields/FormButton';
import { FromToDatePicker } from '../fields/FromToDatePicker';
import { FromToMonthPicker } from '../fields/FromToMonthPicker';
import { InOutTimePicker } from '../fields/InOutTimePicker';
import { MonthInput } from '../fields/MonthInput';
import { MultiAttachmentForm } from '../fields/MultiAttachmentForm';
import { MultiRadioButton } from '../fields/MultiRadioButton';
import { NativeDateInput } from '../fields/NativeDateInput';
import { FormPicker } from '../fields/Picker';
import { ReasonPicker } from '../fields/ReasonPicker';
import { ReportingOfficer } from '../fields/ReportingOfficer';
import { TimePicker } from '../fields/TimePicker';
import { ViewForm } from '../fields/ViewForm';
import { WithDraw } from '../fields/WithDraw';
import type { FieldProps, FieldType } from './fields';

/** The component that draws each type of field, but for the row editor, which holds a form itself. */
export const PLAIN_WIDGETS: { [Type in Exclude<FieldType, 'addForm'>]: ComponentType<FieldProps<Type>> } = {
  input: FloatingLabelInput,
  picker: FormPicker,
  reason: ReasonPicker,
  checkbox: Checkbox,
  MultiRadio: MultiRadioButton,
  dateInput: DateInput,
  from_to_date: FromToDatePicker,
  naitveDateInput: NativeDateInput,
  monthInput: MonthInput,
  from_to_month: FromToMonthPicker,
  timeInput: TimePicker,
  inOutTimePicker: InOutTimePicker,
  attachment: AttachmentFrom,
  multiAttachment: MultiAttachmentForm,
  findEmp: FindEmployee,
  reportingOfficer: ReportingOfficer,
  addOwner: AddOwner,
  addViewFooter: AddViewFooter,
  addViewTable: AddViewTable,
  addExpense: AddExpense,
  View: ViewForm,
  button: FormButton,
  withdraw: WithDraw,
};
