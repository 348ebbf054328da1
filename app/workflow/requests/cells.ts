import type { CardDetailItem } from '../../components/common/cards/CardGrid';
import { Status } from '../../core/constants';
import { dateFormat } from '../../core/dates';
import { strings } from '../../core/strings';
import { readDossier } from './dossier';
import type { RequestRow } from './rows';

/** Makes one cell of a card, several or none. */
export type CellOf = (row: RequestRow) => CardDetailItem | CardDetailItem[] | undefined;

type Value = string | number | null | undefined;

/** A value of the request in full, by its key or worked out from the row. */
export function cell(name: string, from: string | ((row: RequestRow) => Value), width?: '100%'): CellOf {
  return (row) => {
    const value = typeof from === 'function' ? from(row) : (row.details?.[from] as Value);
    return { type: 'textKey', name, value, width };
  };
}

/** A date of the request in full. */
export const dateCell = (name: string, key: string): CellOf =>
  cell(name, ({ details }) => {
    const date = details?.[key];
    return date ? dateFormat(date) : undefined;
  });

/** A value that the list itself brought. */
export const rowCell = (name: string, key: string): CellOf => cell(name, ({ raw }) => raw[key] as Value);

/** The status; it opens the action history. */
export const statusCell: CellOf = (row) => ({
  type: 'status',
  name: strings.Common.Status,
  value: statusOf(row),
});

/** A stored document, when the request has one. */
export function documentCell(name: string, pathKey: string, nameKey: string): CellOf {
  return ({ details = {} }) => {
    const path = details[pathKey];
    const docName = details[nameKey];
    if (!path || !docName) return undefined;
    return { type: 'attachment', name, value: String(path), docName: String(docName), width: '100%' };
  };
}

/** The documents of a request's dossier, each under the label of its type. Other types are not shown. */
export const dossierCells =
  (service: string, labels: Record<string, string>): CellOf =>
  ({ details }) =>
    readDossier(service, details?.dossier).flatMap(({ type, path, docName }) => {
      const name = labels[type];
      return name ? [{ type: 'attachment', name, value: path, docName, width: '100%' }] : [];
    });

const statusOf = ({ status, statusId }: RequestRow): string => status ?? Status[Number(statusId)] ?? '';
