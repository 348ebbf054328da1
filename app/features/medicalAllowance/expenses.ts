import type { FieldDescriptor, FieldList, PickerOption } from '../../components/common/forms/fields';
import { chosen, toOption } from '../../workflow/options';
import { choice, dayFrom2000, numeric, optional, text } from '../../workflow/requests/formFields';

/* What the dialogs of a claim ask for each expense. */

const OTHER = '5';

/** Ages and quantities. */
export const upTo99 = (): PickerOption[] =>
  Array.from({ length: 99 }, (_, index) => toOption(String(index + 1), String(index + 1)));

const testFields = [
  dayFrom2000('test_date', 'Date *'),
  {
    ...choice('type', 'Type *'),
    data: ['CONSULATION', 'INJECTION', 'PATHOLOGY', 'RADIOLOGY', 'OTHER'].map((type, index) =>
      toOption(type, String(index + 1)),
    ),
  },
  numeric('fees', 'Fees *', 'Fees'),
] satisfies FieldList;

/** A test of a type that is not listed is described. */
export const otherTestFields: FieldDescriptor[] = [
  ...testFields,
  { ...text('description', 'Description *', 'Description *'), maxLength: 50 },
];

export const fieldsOfTest = ({ type = [] }: { type?: PickerOption[] }): FieldDescriptor[] =>
  chosen(type)?.value === OTHER ? otherTestFields : testFields;

export const consultationFields = [
  dayFrom2000('consultation_date', 'Date *'),
  optional(numeric('consulation_fees', 'Fees', 'Fees')),
] satisfies FieldList;

export const medicineFields = ({ memo_No }: { memo_No?: string }): FieldDescriptor[] => [
  {
    ...text('memo_No', 'Cash Memo No. *', 'Cash Memo No.'),
    errorMessage:
      memo_No === undefined || /^[A-Za-z0-9\-/ ]+$/.test(memo_No)
        ? undefined
        : 'Only Allowed letters,numbers,- and /',
  },
  dayFrom2000('medicine_date', 'Purchase Date *'),
  text('name_Of_Medicine', 'Name Of Medicine *', 'Name Of Medicine'),
  { ...choice('qty', 'Qty *'), data: upTo99() },
  numeric('price', 'Price *', 'Price'),
  text('pharmacy_name', 'Pharmacy Name *', 'Pharmacy Name'),
  optional(text('remarks', 'Remarks', 'Remarks')),
];
