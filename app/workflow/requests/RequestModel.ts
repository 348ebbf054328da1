import { type Envelope, failure, GENERIC_FAILURE, isSuccess, type StoreResult } from '../../core/answers';
import type { Method } from '../../core/BaseStore';
import { isEmpty } from '../../core/bound';
import { strings } from '../../core/strings';
import type { PickedFile } from '../../platform/files';
import { ProtoTypeModel } from '../ProtoTypeModel';
import type { Json } from './rows';

export type FormMode = 'add' | 'edit' | 'view' | 'withdraw';

/** A document of a request: a file picked just now, or the one stored with it. */
export type Attached = PickedFile | { docName?: string; path?: string };

interface StoredDocument {
  /** The name people gave it. */
  name: string;
  path: string;
  /** The name of the stored file, known of one that was just uploaded. */
  filename?: string;
}

class UploadFailed extends Error {}

/** The request behind a form. Fields read and write it by their ids. */
export abstract class RequestModel extends ProtoTypeModel {
  /** The request id that people see. */
  uniqueId = '';

  /** The process under which documents are uploaded. */
  protected abstract readonly process: string;

  /** Loads what the form offers for choice. */
  async getRequest(): Promise<void> {}

  /** Loads a stored request into the model; false when it cannot be had. */
  abstract getDetails(id: number): Promise<boolean>;

  /** The message that stops a save, if any. Nothing is sent then. */
  protected abstract check(mode: FormMode): string | undefined;

  /** Sends the request. */
  protected abstract send(mode: FormMode, id?: number): Promise<Envelope>;

  async save(mode: FormMode, id?: number): Promise<StoreResult> {
    const problem = this.check(mode);
    if (problem) return { status: false, message: problem };
    try {
      const answer = await this.send(mode, id);
      // some services answer a new request as HTTP does: created
      return isSuccess(answer) ? { status: true } : failure(answer);
    } catch (error) {
      if (error instanceof UploadFailed) return { status: false, message: GENERIC_FAILURE };
      throw error;
    }
  }

  protected call<Data = Json>(method: Method, path: string, body?: unknown): Promise<Envelope<Data>> {
    return this.store.GlobalStore.call<Data>(method, path, body);
  }

  /** The document as requests name it, uploaded first when it was just picked. A failed upload stops the save. */
  protected async document(attached: Attached | undefined): Promise<StoredDocument | undefined> {
    if (!attached) return undefined;
    if ('uri' in attached) {
      const { response } = await this.store.GlobalStore.uploadDocumentData(this.process, attached);
      const stored = response?.[0];
      if (!stored) throw new UploadFailed();
      return { name: stored.original_filename, path: stored.base_path, filename: stored.filename };
    }
    const { docName, path } = attached;
    return docName && path ? { name: docName, path } : undefined;
  }

  /** "Please fill Mandatory fields" when one of the values is empty. */
  protected mandatory(...values: unknown[]): string | undefined {
    return values.some(isEmpty) ? strings.CommonMessages.FillMandatoryFields : undefined;
  }
}
