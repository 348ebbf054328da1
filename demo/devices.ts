import type { Fields } from './answers';
import type { Document } from './expect';
import { described, type Employee } from './people';

/* What the services for claims for devices share. */

/** How most bodies name the one who claims. */
export const claimant = {
  employee_id: 'text',
  employee_name: 'text',
  designation_id: 'number',
  division_id: 'number',
  section_id: 'number',
  dob: 'DD/MM/YYYY?',
  doj: 'DD/MM/YYYY?',
  retirement_date: 'DD/MM/YYYY?',
} as const;

/** The same in a stored claim. */
export const claimantOf = (employee: Employee) => ({
  ...described(employee),
  dob: employee.dob,
  doj: employee.joined,
  retirement_date: employee.retires,
});

export const sampleDocument = (name: string): Document => ({
  filename: `${name}.pdf`,
  filepath: `samples/${name}.pdf`,
});

/**
 * Stored documents by the id of their type, as the services list them under keys that begin alike. Each keeps its
 * position: where one before it is missing, the list comes as a record.
 */
export function dossier(prefix: string, documents: Record<string, Partial<Document> | undefined>) {
  const rows = Object.entries(documents).map(([type, document]): Fields | false => {
    const { filepath, filename } = document ?? {};
    return (
      !!filepath && {
        [`${prefix}_document_type_id`]: type,
        [`${prefix}_dossier_path`]: filepath,
        [`${prefix}_dossier_doc_name`]: filename,
        // claims for briefcases tell none
        [`${prefix}_dossier_server_name`]: prefix === 'briefcase_reimbursement' ? '' : filename,
      }
    );
  });
  const found = rows.filter(Boolean);
  return found.every((row, position) => row === rows[position])
    ? found
    : Object.fromEntries(Object.entries(rows).filter(([, row]) => row));
}
