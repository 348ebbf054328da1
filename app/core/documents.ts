import { ACTIVE_HOST } from '../services/ServiceEnum';

/** What the document service answers for each file it has stored. */
export interface UploadedDocument {
  /** The stored path, by which the document is downloaded again. */
  base_path: string;
  /** The name of the stored file. */
  filename: string;
  /** The name of the file as uploaded. */
  original_filename: string;
}

export type UploadResult =
  | { success: true; response: UploadedDocument[]; message?: undefined }
  /** Without a message nobody knows why. */
  | { success: false; response?: undefined; message?: string };

/** How a request refers to one of its documents. */
export interface DocumentRef {
  path: string;
  file_name: string;
  server_file_name: string;
}

/** A stored document with the name the user gave it. */
export interface NamedDocument {
  name: string;
  path: string;
  filename: string;
}

/** The row that shows a named document in a list of documents. `namedDocuments` reads it again. */
export function documentRow({ name, path, filename }: NamedDocument) {
  return {
    0: { name: 'Document Name', host: ACTIVE_HOST, path, label: name, key: 'name', disable: true },
    1: {
      name: 'Supportive Document',
      host: ACTIVE_HOST,
      value: path,
      type: 'attachement',
      key: name,
      fileName: filename,
    },
  };
}

/** The documents behind the rows that `documentRow` made. */
export function namedDocuments(rows: readonly Record<string, unknown>[]): NamedDocument[] {
  return rows.map(({ 0: name, 1: document }) => ({
    name: textOf(name, 'label'),
    path: textOf(document, 'value'),
    filename: textOf(document, 'fileName'),
  }));
}

const textOf = (entry: unknown, key: string) =>
  String((typeof entry === 'object' && entry && Reflect.get(entry, key)) || '');
