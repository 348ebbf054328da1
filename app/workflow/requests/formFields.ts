import type { ImageSourcePropType } from 'react-native';
import type { FieldDescriptor, FieldList, FieldOf } from '../../components/common/forms/fields';
import { listed } from '../../components/common/forms/useFieldList';
import { readBound } from '../../core/bound';
import type { FormMode, RequestModel } from './RequestModel';

/* Fields that most forms have in the same shape. */

/** A mandatory line of text under its caption. */
export const text = (id: string, headerName: string, placeHolder: string): FieldOf<'input'> => ({
  id,
  type: 'input',
  headerName,
  placeHolder,
  require: true,
});

/** The same for what is mostly written in digits, as a phone number. */
export const digits = (id: string, headerName: string, placeHolder: string): FieldOf<'input'> => ({
  ...text(id, headerName, placeHolder),
  keyboardType: 'numeric',
});

/** The same for an amount or another number. */
export const numeric = (id: string, headerName: string, placeHolder: string): FieldOf<'input'> => ({
  ...digits(id, headerName, placeHolder),
  isNumber: true,
});

/** A line that people read and cannot change: what is known, or worked out. */
export const known = (
  id: string,
  headerName: string,
  initialValue?: string | number | null,
): FieldOf<'input'> => ({
  ...text(id, headerName, headerName),
  initialValue,
  editable: true,
});

export const longText = (
  id: string,
  headerName: string,
  placeHolder: string,
  maxLength = 1000,
): FieldOf<'input'> => ({
  ...text(id, headerName, placeHolder),
  maxLength,
  multiline: true,
  numberOfLines: 4,
});

/** A line of text between the fields. */
export const note = (id: string, headerName: string): FieldOf<'input'> => ({
  id,
  type: 'input',
  headerName,
  isInputHide: true,
});

/** A mandatory day under its caption, between two days written YYYY-MM-DD. */
export const date = (
  id: string,
  name: string,
  minimumDate?: string,
  maximumDate?: string,
): FieldOf<'dateInput'> => ({
  id,
  type: 'dateInput',
  name,
  placeHolder: 'DD-MM-YYYY',
  minimumDate,
  maximumDate,
  require: true,
});

/** The same, whenever it was or will be. */
export const anyDay = (id: string, name: string) => date(id, name, '0000-00-00');

/** The same, from 2000 to 2050. */
export const dayFrom2000 = (id: string, name: string) => date(id, name, '2000-01-01', '2050-01-01');

/** A mandatory time of day. */
export const time = (id: string, placeHolder: string): FieldOf<'timeInput'> => ({
  id,
  type: 'timeInput',
  name: placeHolder,
  placeHolder,
  locale: 'en-UK',
  require: true,
});

/** A mandatory choice under its caption. The options come from the model. */
export const choice = (id: string, name: string, placeHolder = 'Select'): FieldOf<'picker'> => ({
  id,
  type: 'picker',
  name,
  placeHolder,
  TopHeaderTitleHide: false,
  require: true,
  data: [],
});

/** A document under its title, which ends with a star where the document is needed. */
export const document = (id: string, headerName: string): FieldOf<'attachment'> => ({
  id,
  type: 'attachment',
  headerName,
  ErrorNotRequired: !headerName.endsWith('*'),
});

/** A box that must be ticked. */
export const declaration = (id: string, name: string): FieldOf<'checkbox'> => ({
  id,
  type: 'checkbox',
  require: true,
  name,
});

/** A field that may stay empty. */
export const optional = <Field extends FieldOf<'input' | 'picker' | 'dateInput'>>(field: Field): Field => ({
  ...field,
  require: false,
  ...(field.type === 'picker' ? { disableError: true } : { isNotrequire: true }),
});

export type InfoLine = [label: string, icon: ImageSourcePropType, value: string | number | null | undefined];

/** The read-only block on top of a form: labels with their pictures and values. */
export const infoBlock = (...items: InfoLine[]): FieldOf<'View'> => ({
  type: 'View',
  data: items.map(([profileType, icon, Name]) => ({ profileType, icon, Name })),
});

/** What some services keep of the employee in each request. The model takes it from there when one is opened. */
export const EMPLOYEE_KEYS = [
  'employee_id',
  'employee_name',
  'designation_name',
  'division_name',
  'category_name',
  'office_name',
] as const;

/** The same as locked fields; a new request shows what is known today. */
export const employeeFields = (request: RequestModel): FieldDescriptor[] => [
  known('employee_id', 'Employee Number', request.empId),
  known('employee_name', 'Employee Name', request.empName),
  known('designation_name', 'Designation', request.designation),
  known('division_name', 'Division', request.divisionName),
  known('category_name', 'Category', request.categoryTitle),
  known('office_name', 'Office Name', request.office),
];

/**
 * A file under a heading, which ends with a star where the file is needed. Who cannot add one sees neither when
 * there is none.
 */
const file =
  (size: number, mediaType: string, usualId: string) =>
  (request: RequestModel, mode: FormMode, headerName: string, id = usualId): FieldDescriptor[] =>
    (mode === 'view' || mode === 'withdraw') && !readBound(request, id)
      ? []
      : [
          note(`${id}Heading`, headerName),
          {
            id,
            type: 'attachment',
            size,
            attachType: [mediaType],
            ErrorNotRequired: !headerName.endsWith('*'),
          },
        ];

export const supportiveDocument = file(20, 'application/pdf', 'supportiveDocumentAttachment');
export const photo = file(1, 'image/*', 'uploadImageAttachement');

export const initiatorRemarks = longText('remarks', 'Initiator Remarks *   ', 'Initiator Remarks');

/** What employees declare with the claims for what they have paid themselves. */
export const claimDisclaimer: FieldOf<'checkbox'> = {
  id: 'is_disclaimer',
  type: 'checkbox',
  name: 'I hereby declare that the claims are based on actual value and original documents. I also declare that original bills will be preserved with me mandatorily for minimum period of three months and I will produce the same as and when required. It is also confirmed that bills are being raised after completion of minimum period ( For Laptop/ Mobile/ Briefcase) and I am eligible for such claims. Action as deemed fit may be initiated against me in case of false/ wrong claim.',
};

/** A field that shows its value and cannot be changed. */
export const locked = <Field extends FieldDescriptor>(field: Field): Field => ({ ...field, editable: true });

/** Locks a field while something holds. */
export const lockedIf = <Field extends FieldDescriptor>(isLocked: boolean, field: Field): Field =>
  isLocked ? locked(field) : field;

/** Closes a field that another choice opens: it keeps its box, and may stay empty. */
export const closedIf = <Field extends FieldDescriptor>(isClosed: boolean, field: Field): Field =>
  isClosed ? { ...field, ...CLOSED } : field;

const CLOSED = { editable: true, waits: true, isNotrequire: true, disableError: true, showError: false };

/** Locks the fields of a form but those that are `editable: false`. */
export const lockAll = (fields: FieldList): FieldDescriptor[] =>
  listed(fields).map((field) => ({ ...field, editable: field.editable ?? true, waits: false }));

/** What a withdrawal asks for; all else is locked then. */
export const withdrawalRemarks = (mode: FormMode, id = 'withdraw'): FieldDescriptor | false =>
  mode === 'withdraw' && {
    ...longText(id, 'Withdrawal Remarks *', 'Withdrawal Remarks', 500),
    editable: false,
  };
