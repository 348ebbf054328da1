import type { ComponentType } from 'react';
import { AddExpense } from './AddExpense';
import { AddOwner } from './AddOwner';
import { AddViewFooter } from './AddViewFooter';
import { AddViewTable } from './AddViewTable';
import { AttachmentFrom } from './AttachmentFrom';
import { Checkbox } from './Checkbox';
import { DateInput } from './DateInput';
import { FindEmployee } from './FindEmployee';
import { FloatingLabelInput } from './FloatingLabelInput';
import { FormButton } from './FormButton';
import { FromToDatePicker } from './FromToDatePicker';
import { FromToMonthPicker } from './FromToMonthPicker';
import type { FieldProps, FieldType } from './fields';
import { InOutTimePicker } from './InOutTimePicker';
import { MonthInput } from './MonthInput';
import { MultiAttachmentForm } from './MultiAttachmentForm';
import { MultiRadioButton } from './MultiRadioButton';
import { NativeDateInput } from './NativeDateInput';
import { FormPicker } from './Picker';
import { ReasonPicker } from './ReasonPicker';
import { ReportingOfficer } from './ReportingOfficer';
import { TimePicker } from './TimePicker';
import { ViewForm } from './ViewForm';
import { WithDraw } from './WithDraw';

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
