import type { CardDetailItem } from '../../components/common/cards/CardGrid';
import { asList } from '../../core/answers';
import { Status } from '../../core/constants';
import { dateFormat } from '../../core/dates';
import { strings } from '../../core/strings';
import { getFileName } from '../../core/Utils';
import { readDossier } from './dossier';
import type { Json, RequestRow } from './rows';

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
export const rowCell = (name: string, key: string, width?: '100%'): CellOf =>
  cell(name, ({ raw }) => raw[key] as Value, width);

/** The status; it opens the action history. */
export const statusCell: CellOf = (row) => ({
  type: 'status',
  name: strings.Common.Status,
  value: statusOf(row),
});

interface StoredDocument {
  path?: unknown;
  /** The name people gave it. */
  docName?: unknown;
}

type DocumentSource = string | ((row: RequestRow) => StoredDocument | undefined);

/**
 * A stored document, when the request has one: by the key of its path, or found in the row. Where no key of a
 * name is given, or there is none, the file is named as it is stored.
 */
export const documentCell =
  (name: string, from: DocumentSource, nameKey?: string): CellOf =>
  (row) => {
    const { path, docName } = findDocument(row, from, nameKey);
    if (!path) return undefined;
    return documentItem(name, path, docName);
  };

/** The same, but the cell stays without a document and then reads "__". */
export const lastingDocumentCell =
  (name: string, from: DocumentSource, nameKey?: string): CellOf =>
  (row) => {
    const { path, docName } = findDocument(row, from, nameKey);
    return documentItem(name, path, docName);
  };

/**
 * The documents of a request's dossier, each under the label of its type. Other types are not shown. `list` is
 * the key of the dossier.
 */
export const dossierCells = (service: string, labels: Record<string, string>, list = 'dossier'): CellOf =>
  documentCells(({ details }) => readDossier(service, details?.[list]), labels);

/** Documents of several types, each under the label of its type. */
export const documentCells =
  (
    find: (row: RequestRow) => (StoredDocument & { type: string })[],
    labels: Record<string, string>,
  ): CellOf =>
  (row) =>
    find(row).flatMap(({ type, path, docName }) => {
      const name = labels[type];
      return name ? [documentItem(name, path, docName)] : [];
    });

type TableSource = string | ((entry: Json, position: number) => Value | StoredDocument);

/** The column that numbers the rows of a table. */
export const numbered: [title: string, from: TableSource] = ['S.No', (_entry, position) => position + 1];

/** For a table whose only row is the request itself. */
export const itself = ({ details }: RequestRow) => [details];

/**
 * Rows that belong to a request, such as the journeys of a claim: one small card a row, which shows each value
 * under the title of its column. `from` is the key of the rows, or finds them. A document can only be the last
 * column. Without rows there is no cell.
 */
export const tableCell =
  (
    name: string,
    from: string | ((row: RequestRow) => unknown),
    columns: [title: string, from: TableSource][],
  ): CellOf =>
  (row) => {
    const found = typeof from === 'function' ? from(row) : row.details?.[from];
    const entries: Json[] = asList(Object(found));
    if (entries.length === 0) return undefined;
    const read = (entry: Json, position: number, column: TableSource) => {
      if (typeof column !== 'function') return entry[column] as Value;
      const value = column(entry, position);
      if (typeof value !== 'object' || !value) return value;
      if (!value.path) return undefined;
      return { type: 'attachement', value: value.path, fileName: value.docName };
    };
    return {
      type: 'addViewFooter',
      name,
      value: entries.map((entry, position) =>
        Object.fromEntries(columns.map(([title, column]) => [title, read(entry, position, column)])),
      ),
    };
  };

function findDocument(row: RequestRow, from: DocumentSource, nameKey = ''): StoredDocument {
  if (typeof from === 'function') return from(row) ?? {};
  return { path: row.details?.[from], docName: row.details?.[nameKey] };
}

function documentItem(name: string, stored: unknown, docName: unknown): CardDetailItem {
  const path = String(stored || '');
  return {
    type: 'attachment',
    name,
    value: path,
    docName: String(docName || getFileName(path)),
    width: '100%',
  };
}

export const statusOf = ({ status, statusId }: RequestRow): string =>
  status ?? Status[Number(statusId)] ?? '';
