import { observable } from 'mobx';
import type { ImageSourcePropType } from 'react-native';
import type { FieldDescriptor, FieldOf } from '../../components/common/forms/fields';

/* Fields that most forms have in the same shape. */

/** A mandatory line of text under its caption. */
export const text = (id: string, headerName: string, placeHolder: string): FieldOf<'input'> => ({
  id,
  type: 'input',
  headerName,
  placeHolder,
  require: true,
});

/** The same for digits. */
export const numeric = (id: string, headerName: string, placeHolder: string): FieldOf<'input'> => ({
  ...text(id, headerName, placeHolder),
  keyboardType: 'numeric',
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

/** The read-only block on top of a form: labels with their pictures. The request's description fills it. */
export const infoBlock = (...items: [label: string, icon: ImageSourcePropType][]): FieldOf<'View'> => ({
  type: 'View',
  data: items.map(([profileType, icon]) => ({ profileType, icon })),
});

/** Puts a fresh copy of the fields before a request, and the values `info` into its read-only block. */
export function bindFields(
  table: readonly FieldDescriptor[],
  model: object,
  info: readonly (string | number | undefined)[] = [],
): FieldDescriptor[] {
  const fields = observable([...table]);
  for (const field of fields) {
    field.model = model;
    if (field.type !== 'View') continue;
    field.data.forEach((item, position) => {
      item.Name = info[position];
    });
  }
  return fields;
}

/** Arranges the form of a withdrawal: all is locked but the remarks, which the model keeps under `id`. */
export function askForRemarks(fields: FieldDescriptor[], model: object, mode: string, id = 'withdraw'): void {
  if (mode !== 'withdraw') return;
  fields.push({ ...longText(id, 'Withdrawal Remarks *', 'Withdrawal Remarks', 500), model });
}
