import { strings } from '../../core/strings';
import { cell, documentCell, lastingDocumentCell, rowCell, statusCell } from '../../workflow/requests/cells';
import type { RequestRow } from '../../workflow/requests/rows';
import type { Property } from './questions';

const { Common } = strings;

const documentKeys = ({ name }: Property) =>
  [`declare_${name}_dossier_path`, `declare_${name}_dossier_doc_name`] as const;

/** The cards of both kinds of returns, on either side. */
export function returnCard(property: Property) {
  const document = lastingDocumentCell(Common.attachment, ...documentKeys(property));
  return {
    own: [document],
    waiting: [
      rowCell(Common.Office, 'office_name'),
      rowCell(Common.OfficeType, 'office_type_name'),
      rowCell(Common.Category, 'category_name'),
      rowCell(Common.Designation, 'designation_name'),
      rowCell(Common.Division, 'division_name'),
      document,
      statusCell,
    ],
  };
}

/** Who has declared, in a confirmation. */
export const declarantCells = [
  cell(Common.Designation, 'designation_name'),
  cell(Common.scaleofPay, 'pay_scale'),
  cell(Common.presentPay, 'present_pay'),
];

/** What follows the answers in a confirmation. */
export const lastCells = (property: Property) => [
  statusCell,
  documentCell(Common.attachment, ...documentKeys(property)),
];

/** The return has yet to be confirmed. */
export const isUnconfirmed = ({ statusId }: RequestRow) => !statusId;
