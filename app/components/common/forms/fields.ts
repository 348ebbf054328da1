import type { Ref } from 'react';
import type {
  ImageSourcePropType,
  KeyboardTypeOptions,
  StyleProp,
  TextInputProps,
  TextStyle,
} from 'react-native';
import type { AppNavigation } from '../../../core/navigation';
import type { RouteName } from '../../../core/routeNames';

/** One option of a picker, a reason or a filter list. It counts as chosen when `show` and `selected` are both true. */
export interface PickerOption {
  label: string;
  value: string | number;
  /** Drawn as marked in the open list. */
  show?: boolean;
  /** Counts as the value. The option "All" is shown as marked and never selected. */
  selected?: boolean;
  id?: string | number;
  [detail: string]: unknown;
}

export interface RadioOption {
  name: string;
  value: string | number;
  selected?: boolean;
}

export interface InfoItem {
  icon?: ImageSourcePropType;
  profileType: string;
  Name?: string | number | null;
}

/** One value of a row that a row editor made, or that a store built for it. */
export interface AddFormEntry {
  id?: string | number;
  name?: string;
  value?: unknown;
  label?: unknown;
  require?: boolean;
  type?: string;
  path?: string;
  host?: string;
  key?: string;
  fileName?: string;
  initialValue?: string;
  editable?: boolean;
  [detail: string]: unknown;
}

/** A row: the fields' ids in their order, each with an entry or a plain value. */
export type AddFormRow = Record<string, unknown>;

export interface Employee {
  name: string;
  empCode: string;
}

export interface Owner {
  owner_name: string;
  owner_address: string;
}

interface Base<Type extends string> {
  type: Type;
  /** The name under which the form keeps the value, and the field of the model it is written to. */
  id: string;
  /** The request model that the field reads and writes. */
  model?: object;
  /** True means LOCKED. Only a newspaper bill line reads it the other way round. */
  editable?: boolean;
  /** A lock that another field will lift: the field keeps its box. What stays locked reads as text. */
  waits?: boolean;
  require?: boolean;
  /** A section of the form begins with this field, under this heading. */
  section?: string;
  name?: string;
  headerName?: string;
  title?: string;
  placeHolder?: string;
  TopHeaderTitleHide?: boolean;
  filter?: boolean;
}

type KeyboardHints = Pick<
  TextInputProps,
  'autoCapitalize' | 'autoComplete' | 'onSubmitEditing' | 'returnKeyType' | 'submitBehavior'
>;

export interface InputField extends Base<'input'>, KeyboardHints {
  initialValue?: string | number | null;
  value?: string | number | null;
  /** Where a filter sheet keeps the text of such a field. */
  selectedValue?: string | null;
  isNotrequire?: boolean;
  maxLength?: number;
  minLength?: number;
  keyboardType?: KeyboardTypeOptions;
  /** The text is a number: commas, blanks and the like are left out as they are typed, and a minus is refused. */
  isNumber?: boolean;
  multiline?: boolean;
  numberOfLines?: number;
  secureTextEntry?: boolean;
  /** A red text of the screen's own, in place of the field's. */
  errorMessage?: string;
  /** What is wrong with a text that is not empty. */
  problem?(text: string): string | undefined;
  /** An empty field asks for a six-digit MPIN. */
  isFromMpin?: boolean;
  /** A stored document, linked beside the caption. */
  docName?: string;
  docPath?: string;
  isHeader?: boolean;
  isHeaderText?: string;
  isInnerHeader?: boolean;
  isInputHide?: boolean;
  inputStyle?: StyleProp<TextStyle>;
}

export interface PickerField extends Base<'picker'> {
  data: PickerOption[];
  search?: boolean;
  searchText?: string;
  /** Two columns of options. */
  multi?: boolean;
  multiSelect?: boolean;
  disableError?: boolean;
}

export interface ReasonField extends Base<'reason'> {
  data: PickerOption[];
}

export interface CheckboxField extends Base<'checkbox'> {
  isChecked?: boolean;
  initialValue?: string | number | boolean | null;
}

export interface MultiRadioField extends Base<'MultiRadio'> {
  data: RadioOption[];
}

interface DatePatterns {
  /** Pattern of the value handed out. */
  dateFormet?: string;
  /** Pattern of the text in the box. */
  showDateFormat?: string;
}

export interface DateField extends Base<'dateInput'>, DatePatterns {
  minimumDate?: string;
  maximumDate?: string;
  initialDate?: string | null;
  isNotrequire?: boolean;
  showError?: boolean;
}

/** The model holds each day under `fromKey` and `toKey`, and both in a record under the field's own id. */
export interface DateRangeField extends Base<'from_to_date'>, DatePatterns {
  fromKey?: string;
  toKey?: string;
  /** Set the fixed captions "From Date *" and "To Date *". */
  fromName?: boolean | string;
  toName?: boolean | string;
  fromHeaderName?: string;
  toHeaderName?: string;
  selectedFromDate?: string | null;
  selectedToDate?: string | null;
  /** Where a filter sheet keeps the one date of such a field. */
  selectedDate?: string | null;
  toMinimumDate?: string;
  toMaxDate?: string;
  isNotrequire?: boolean;
  showError?: boolean;
}

export interface NativeDateField extends Base<'naitveDateInput'>, DatePatterns {
  minimumDate?: Date;
  maximumDate?: Date;
  initialDate?: Date;
}

export interface MonthField extends Base<'monthInput'>, DatePatterns {
  minimumDate?: Date | string;
  maximumDate?: Date | string;
  /** Where the chooser opens; the field stays empty. */
  initialDate?: Date | string;
  /** The month to start with. */
  initialDateValue?: Date | string;
}

/** The model holds the first day of each month under `fromKey` and `toKey`. */
export interface MonthRangeField extends Base<'from_to_month'>, DatePatterns {
  fromKey?: string;
  toKey?: string;
  placeHolderFrom?: string;
  placeHolderTo?: string;
  forPeriod?: Date | string;
  toPeriod?: Date | string;
  toInitialDate?: Date | string;
  toMinimumDate?: Date;
  toMaximumDate?: Date;
  fromMinimumDate?: Date;
  fromMaximumDate?: Date;
  /** The FROM half has got a month. The two names are crossed, as those of the limits are. */
  onChangeTo?(month: Date): void;
  /** The TO half has got a month. */
  onChangeFrom?(month: Date): void;
}

export interface TimeField extends Base<'timeInput'> {
  format?: string;
  locale?: string;
  /** A moment whose clock time is the value; an empty text empties the field. */
  initialDate?: Date | '' | null;
  errorMessage?: string;
}

/** `model[id]` may hold the two times as a record. */
export interface InOutTimeField extends Base<'inOutTimePicker'> {
  inTime?: string;
  outTime?: string;
  inTimeplaceHolder?: string;
  outTimeplaceHolder?: string;
}

export interface AttachmentField extends Base<'attachment'> {
  /** Limit in megabytes of 1,000,000 bytes; 5 when absent. */
  size?: number;
  /** Media types on offer; pictures and PDF when absent. */
  attachType?: string[];
  ErrorNotRequired?: boolean;
  /** The stored document does not count: a new one is asked for. */
  isAskedAnew?: boolean;
  path?: string;
  docName?: string;
  /** The process under which a row editor uploads the file. */
  processingId?: string;
}

/** The model holds a row for each document, as `documentRow` makes them. */
export interface MultiAttachmentField extends Base<'multiAttachment'> {
  multiType?: string[];
}

export interface FindEmployeeField extends Base<'findEmp'> {
  addedSelectedEmp?: Employee[];
}

export type ReportingOfficerField = Base<'reportingOfficer'>;

export interface AddOwnerField extends Base<'addOwner'> {
  addedSelected?: Owner[];
  /** The form's mode; blank owners are drawn only while adding. */
  types?: string;
}

/** Reads what the dialog of a row types into; each row editor knows its own kind. */
type OfEntry<Result> = { read(entry: object): Result }['read'];

export interface AddFormField extends Base<'addForm'> {
  /** The fields of the dialog, bound to what is typed there. A function of it where they change with it. */
  form: FieldList | OfEntry<FieldList>;
  /** Makes what the dialog types into, where a row needs more than its values: look-ups, amounts worked out. */
  entry?(): object;
  /** Has the last word on a complete row. The text that it answers refuses the row. */
  accept?: OfEntry<string | undefined | Promise<string | undefined>>;
  buttonTitle?: string;
  DeletedValue?(rows: AddFormRow[]): void;
}

export interface AddViewFooterField extends Base<'addViewFooter'> {
  data?: AddFormRow[];
  checkBox?: boolean;
  DeletedValue?(rows: AddFormRow[]): void;
}

export interface AddViewTableField extends Base<'addViewTable'> {
  data?: Record<string, unknown>[];
}

/** One line of bills. The model holds it as a record with the keys that the service knows. */
export interface ExpenseField extends Base<'addExpense'> {
  placeHolderFrom?: string;
  placeHolderTo?: string;
  toMinimumDate?: Date;
  toMaximumDate?: Date;
  fromMinimumDate?: Date;
  fromMaximumDate?: Date;
  /** What the button of the line does. */
  onPress?(): void;
}

export interface ViewField extends Omit<Base<'View'>, 'id'> {
  id?: string;
  data: InfoItem[];
}

export interface ButtonField extends Base<'button'> {
  placeholder?: string;
  onPress?(): void;
}

export interface WithdrawField extends Omit<Base<'withdraw'>, 'id'> {
  id?: string;
  url: string;
  navigation: AppNavigation;
  navigate: RouteName;
  /** Ends before the next screen shows. */
  afterNavigate?(): unknown;
  successMsg?: string;
  secondButton?: string;
}

/** One field of a form. A form is an array of these. */
export type FieldDescriptor =
  | InputField
  | PickerField
  | ReasonField
  | CheckboxField
  | MultiRadioField
  | DateField
  | DateRangeField
  | NativeDateField
  | MonthField
  | MonthRangeField
  | TimeField
  | InOutTimeField
  | AttachmentField
  | MultiAttachmentField
  | FindEmployeeField
  | ReportingOfficerField
  | AddOwnerField
  | AddFormField
  | AddViewFooterField
  | AddViewTableField
  | ExpenseField
  | ViewField
  | ButtonField
  | WithdrawField;

/** The fields of a form in reading order. What is not there on the present choices is false or missing. */
export type FieldList = readonly (FieldDescriptor | false | undefined | null | '')[];

export type FieldType = FieldDescriptor['type'];
export type FieldOf<Type extends FieldType> = Extract<FieldDescriptor, { type: Type }>;

export type FormValues = Record<string, unknown>;

/**
 * What a screen hears from its form. The same callback serves every kind of field, so the arguments after
 * the id depend on the field: a text, a day as YYYY-MM-DD, a moment, or the option tapped.
 */
export interface FieldEvents {
  onChange?(value: unknown, ...details: unknown[]): void;
  onChangeWithId?(id: string, value: unknown): void;
  onChangeDate?(id: string, day: string, half?: 'for_date' | 'to_date'): void;
}

/** An error line may show where nothing stops a save; a text that is refused always does. */
export type FaultKind = 'hasError' | 'isRefused';

/** What a field offers to its form, and to a screen that addresses it by name. */
export interface FieldHandle {
  /** The value, or nothing; an empty mandatory field shows its message. */
  getValue(): unknown;
  setValue?(value: unknown): void;
  setError?(text: string): void;
  /** Leads to the field: a text field gets the cursor. Of several fields in one, the first with such a fault does. */
  focus?(fault?: FaultKind): void;
  /** Completes what the user has begun, as a file picked but not added yet. False when something is missing. */
  finish?(): Promise<boolean>;
  /** Puts a stand-in into the model for what `finish` would complete. It is taken out by what comes back. */
  supposeFinished?(): (() => void) | undefined;
  /** Whether an error line shows, so that the form can lead to it. */
  hasError?(): boolean;
  /** Whether something is wrong with what was typed, which must not go out then. */
  isRefused?(): boolean;
}

/** The properties of a field's component: its descriptor, and whoever wants the field's handle. */
export type FieldProps<Type extends FieldType> = Omit<FieldOf<Type>, 'type' | 'id'> & {
  id?: string;
  handleRef?: Ref<FieldHandle>;
};
