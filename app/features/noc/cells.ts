import { strings } from '../../core/strings';
import { documentCell, lastingDocumentCell, rowCell } from '../../workflow/requests/cells';

/* Cells that the cards of the certificates share. */

const { Common } = strings;

export const attachment = documentCell(Common.Attachment, 'document_path', 'document_name');
export const lastingAttachment = lastingDocumentCell(Common.Attachment, 'document_path', 'document_name');

/** The employee as the manager's list tells it; each list has a key of its own for the office type. */
export const employeeCells = (officeType: string) => [
  rowCell(Common.Category, 'category_name'),
  rowCell(Common.Designation, 'designation'),
  rowCell(Common.Division, 'division'),
  rowCell(Common.Office, 'office_name'),
  rowCell(Common.OfficeType, officeType),
];
