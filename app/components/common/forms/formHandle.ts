import { GENERIC_FAILURE } from '../../../core/answers';
import { isEmpty } from '../../../core/bound';
import type { RootStore } from '../../../core/RootStore';
import { showToast } from '../../../core/Utils';
import { ACTIVE_HOST } from '../../../services/ServiceEnum';
import { isPickedFile } from '../choosers/useFilePicker';
import type { AddFormRow, FieldDescriptor, FieldHandle, FieldOf, FormValues } from './fields';

/** What a screen may ask of its form. */
export interface FormHandle {
  /** The values by field id. Every field checks itself, and the first one with an error scrolls into view. */
  getForm(): FormValues;
  /**
   * The values as entries of one row. A picked file is uploaded, but only when `accept` agrees to the row.
   * Completes with nothing when the row was refused or the upload failed.
   */
  getFormForAddForm(accept?: (row: AddFormRow) => boolean): Promise<AddFormRow | undefined>;
  /** The fields by `input_` and their id. */
  fields: Record<string, FieldHandle>;
}

interface Source {
  /** The descriptors as they are now. */
  formData(): FieldDescriptor[];
  fields: Record<string, FieldHandle>;
  showFirstError(): void;
  upload: RootStore['GlobalStore']['uploadDocumentData'];
}

export function formHandle({ formData, fields, showFirstError, upload }: Source): FormHandle {
  const getForm = () => {
    const values: FormValues = {};
    for (const field of formData().filter(isCollected)) {
      const value = fields[`input_${field.id}`]?.getValue();
      if (!value) continue;
      if (field.type === 'reason') Object.assign(values, value);
      else if (field.type !== 'from_to_date') values[field.id] = value;
      else if (isWholeRange(field, value)) Object.assign(values, value);
    }
    showFirstError();
    return values;
  };

  const getFormForAddForm = async (accept: (row: AddFormRow) => boolean = () => true) => {
    const row: AddFormRow = {};
    for (const field of formData().filter(isCollected)) {
      const entry = fields[`input_${field.id}`]?.getValueAdd?.();
      row[field.id] = entry;
      if (field.type !== 'attachment' || !isPickedFile(entry)) continue;
      // A picked file ends the row. It is uploaded only for a row that will be kept.
      if (!accept(row)) return undefined;
      const { response: [document] = [] } = await upload(field.processingId, entry);
      if (!document) {
        showToast(GENERIC_FAILURE);
        return undefined;
      }
      row[field.id] = {
        name: 'Supportive Document',
        host: ACTIVE_HOST,
        value: document.base_path,
        path: document.base_path,
        type: 'attachement',
        key: document.filename,
        fileName: document.filename,
      };
      return row;
    }
    showFirstError();
    return accept(row) ? row : undefined;
  };

  return { getForm, getFormForAddForm, fields };
}

type Collected = Exclude<FieldDescriptor, FieldOf<'View' | 'button' | 'withdraw'>>;

function isCollected(field: FieldDescriptor): field is Collected {
  return field.type !== 'View' && field.type !== 'button' && field.type !== 'withdraw';
}

function isWholeRange({ fromKey = '', toKey = '' }: FieldOf<'from_to_date'>, value: object): boolean {
  return !isEmpty(Reflect.get(value, fromKey)) && !isEmpty(Reflect.get(value, toKey));
}
