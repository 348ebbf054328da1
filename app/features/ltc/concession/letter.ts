import type { AddFormRow } from '../../../components/common/forms/fields';
import { asList, type Listed } from '../../../core/answers';
import type { Id } from '../../../core/EmployeeRecord';
import type { Json } from '../../../workflow/requests/rows';

/** A letter as the service keeps it. Most of what was typed lies under the ids of the fields. */
export interface Letter extends Json {
  attachment?: Listed<StoredDocument>;
  detailsArray?: Listed<Traveller>;
}

interface StoredDocument {
  ltc_bharat_darshan_dossier_path?: string;
  ltc_bharat_darshan_dossier_doc_name?: string;
  /** The name people gave it. */
  additional_doc_name?: string;
}

interface Traveller {
  dependent_id?: Id;
  dependent_name?: string;
  dependent_age?: Id;
  relationship_name?: string;
  dependent_income?: Id | null;
}

/** The documents of a letter, under the names people gave them. */
export const documentsOf = ({ attachment }: Letter) =>
  asList(attachment).map((document) => {
    const filename = String(document.ltc_bharat_darshan_dossier_doc_name ?? '');
    const path = String(document.ltc_bharat_darshan_dossier_path ?? '');
    return { name: document.additional_doc_name || filename, path, filename };
  });

export const isSelf = ({ relation }: AddFormRow) => Object(relation).value === 'Self';

/** A member of the family in the list of those who travel. */
export function familyRow(member: Traveller): AddFormRow {
  const entry = (name: string, value: unknown) => ({ name, value, label: value });
  return {
    dependent_name: entry('Name', member.dependent_name),
    dependent_age: entry('Age', member.dependent_age),
    relation: entry('Relationship', member.relationship_name),
    income: { name: 'INCOME', type: 'input', value: '0' },
    isChecked: true,
    dependent_id: member.dependent_id,
  };
}

/** One who is in the letter already. An income that has been told cannot be changed. */
export function storedRow(member: Traveller): AddFormRow {
  const value = String(member.dependent_income ?? '');
  return { ...familyRow(member), income: { name: 'INCOME', type: 'input', value, editable: !value } };
}
