import { asList } from '../../core/answers';
import type { Json } from './rows';

interface DossierDocument {
  /** The id of the kind of document. */
  type: string;
  path: string;
  /** The name people gave the file. */
  docName: string;
  serverName: string;
}

/**
 * Reads a dossier: the list in which some services keep all documents of a request. Its keys begin with the
 * name of the service.
 */
export function readDossier(service: string, dossier: unknown): DossierDocument[] {
  const documents: Json[] = asList(Object(dossier));
  return documents.map((document) => {
    const read = (key: string) => String(document[`${service}_${key}`] ?? '');
    return {
      type: read('document_type_id'),
      path: read('dossier_path'),
      docName: read('dossier_doc_name'),
      serverName: read('dossier_server_name'),
    };
  });
}
