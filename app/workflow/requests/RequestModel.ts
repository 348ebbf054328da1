import { reaction } from 'mobx';
import type { PickerOption } from '../../components/common/forms/fields';
import {
  asRecord,
  type Envelope,
  type Explanation,
  GENERIC_FAILURE,
  isSuccess,
  outcome,
  type StoreResult,
} from '../../core/answers';
import type { Method } from '../../core/BaseStore';
import { isEmpty, readBound, writeBound } from '../../core/bound';
import type { Particular } from '../../core/EmployeeRecord';
import { observeFields } from '../../core/observeFields';
import { strings } from '../../core/strings';
import { getFileName, showToast } from '../../core/Utils';
import type { PickedFile } from '../../platform/files';
import { ACTIVE_HOST } from '../../services/ServiceEnum';
import { choose, chooseStored, chosen, readOptions } from '../options';
import { ProtoTypeModel } from '../ProtoTypeModel';
import type { Json, RequestRow } from './rows';

export type FormMode = 'add' | 'edit' | 'view' | 'withdraw';

/** A document of a request: a file picked just now, or the one stored with it. */
export type Attached = PickedFile | { docName?: string; path?: string; server?: string };

interface StoredDocument {
  /** The name people gave it. */
  name: string;
  path: string;
  /** The name of the stored file; that people gave it, where no other is known. */
  filename: string;
  /** Where it is stored. */
  server: string;
}

/** A document stored with a request; some services keep no name beside its path, and few want their `server` back. */
export const storedDocument = (path: unknown, name?: unknown, server?: unknown): Attached | undefined =>
  path
    ? {
        path: String(path),
        docName: String(name || getFileName(String(path))),
        server: String(server || ACTIVE_HOST),
      }
    : undefined;

/** What a form needs could not be loaded. */
export class Unavailable extends Error {}

class UploadFailed extends Error {}

/**
 * The request behind a form. Fields read and write it by their ids. `Stored` is the record that the service keeps
 * of a request.
 */
export abstract class RequestModel<Stored extends object = object> extends ProtoTypeModel {
  /** The request id that people see. */
  uniqueId = '';
  /** The list's row from which the form was opened. */
  row: RequestRow | undefined = undefined;
  /** The request is saved for later, and not sent yet. */
  isDraft = false;

  /** What has been uploaded, so that a save which is sent again does not store its documents twice. */
  private readonly uploaded = new WeakMap<PickedFile, StoredDocument>();

  /** The process under which documents are uploaded. */
  protected abstract readonly process: string;

  /** What the request cannot be sent without, of that which further services tell of the employee. */
  protected readonly needs: readonly Particular[] = [];

  /** Where the service says first why it refuses, if not in the usual order. */
  protected readonly explains: readonly Explanation[] = [];

  /** The same for services that explain an update otherwise than a new request. */
  protected explainedBy(_mode: FormMode): readonly Explanation[] {
    return this.explains;
  }

  /** The record names what was chosen: a view can do without the choices that the form offers. */
  protected readonly namesChoices: boolean = false;

  protected get id(): number {
    return Number(this.row?.id);
  }

  /** Loads what the form offers for choice. */
  async getRequest(_mode: FormMode): Promise<void> {}

  /** Reads the stored request. */
  protected abstract read(): Promise<Stored>;

  /** Takes over the stored request, once the choices are there. */
  protected abstract fill(stored: Stored): void;

  /** Called once the form is filled. Look-ups that follow a choice start here, so that stored answers stay. */
  start(_mode: FormMode): void {}

  /** The message that stops a save, if any. Nothing is sent then. An empty one leaves it to the fields to tell. */
  protected abstract check(mode: FormMode): string | undefined;

  /** Sends the request. */
  protected abstract send(mode: FormMode): Promise<Envelope>;

  /** Makes the request ready for its form. */
  async open(mode: FormMode, row?: RequestRow): Promise<void> {
    observeFields(this);
    this.row = row;
    const [stored, , isKnown] = await Promise.all([
      mode === 'add' ? undefined : this.read(),
      this.getRequest(mode).catch((failure) => {
        if (mode !== 'view' || !this.namesChoices) throw failure;
      }),
      mode === 'view' || this.store.AuthStore.getParticulars(this.needs),
    ]);
    if (!isKnown) throw new Unavailable('particulars of the employee');
    if (stored) {
      this.fill(stored);
      this.uniqueId ||= row?.uniqueId ?? '';
    }
    this.start(mode);
  }

  /** What stops a save now, if anything. */
  problem(mode: FormMode): string | undefined {
    return this.check(mode);
  }

  async save(mode: FormMode): Promise<StoreResult> {
    const problem = this.problem(mode);
    if (problem !== undefined) return { status: false, message: problem };
    try {
      return outcome(await this.send(mode), this.explainedBy(mode));
    } catch (error) {
      if (error instanceof UploadFailed) return { status: false, message: error.message || GENERIC_FAILURE };
      throw error;
    }
  }

  protected call<Data = Json>(method: Method, path: string, body?: unknown): Promise<Envelope<Data>> {
    return this.store.GlobalStore.call<Data>(method, path, body);
  }

  /** Asks for what the form cannot do without. The service may have nothing to tell, but it must answer. */
  protected async ask<Data = Json>(path: string): Promise<Data | undefined> {
    const answer = await this.call<Data>('get', path);
    if (!isSuccess(answer)) throw new Unavailable(path.split('?')[0]);
    return answer.data ?? undefined;
  }

  /** Reads a record, which `pick` finds in the answer. The form does not open without it. */
  protected async load<Data = Json>(path: string, pick: (data: Json) => unknown = asRecord): Promise<Data> {
    const data = await this.ask(path);
    const record = data && pick(data);
    if (!record || Object.keys(record).length === 0) throw new Unavailable(path.split('?')[0]);
    return record as Data;
  }

  /** The choices that a service offers. */
  protected async options(path: string, label: string, value?: string): Promise<PickerOption[]> {
    return readOptions(await this.ask(path), label, value);
  }

  /** Choices that the form does not open without. */
  protected async needed(asked: Promise<PickerOption[] | undefined>): Promise<PickerOption[]> {
    const options = await asked;
    if (!options) throw new Unavailable('choices');
    return options;
  }

  /**
   * Has the options of a field follow the choice in another, from now on. What was chosen of the former ones goes,
   * unless it is on offer again. Options that could not be had are asked for again when the choice is made anew.
   */
  protected follow(
    leader: () => PickerOption[],
    id: string,
    load: (choice: PickerOption) => Promise<PickerOption[] | undefined>,
  ): void {
    let choice = chosen(leader());
    let isAsked = false;
    const offer = async () => {
      const next = chosen(leader());
      const isSame = next?.value === choice?.value;
      if (isSame && (isAsked || !next)) return;
      const former = readBound(this, id);
      const before = Array.isArray(former) ? chosen(former) : undefined;
      if (!isSame) writeBound(this, id, []);
      choice = next;
      isAsked = true;
      const options = next && (await load(next));
      if (!next || next !== choice) return;
      isAsked = !!options;
      if (!options) return showToast(GENERIC_FAILURE);
      // what is stored stays, on offer or not, while the choice that it belongs to does
      if (isSame) chooseStored(options, before?.value, before?.label, before);
      else choose(options, before?.value);
      writeBound(this, id, options);
    };
    reaction(leader, offer, { fireImmediately: true });
  }

  /** Takes over answers that the record keeps under the ids of their fields. */
  protected take(record: object, ids: readonly string[]): void {
    for (const id of ids) writeBound(this, id, String(Reflect.get(record, id) ?? ''));
  }

  /** Answers by the ids of their fields; "" for an empty one. */
  protected answers<Id extends string>(ids: readonly Id[]): Record<Id, string> {
    return Object.fromEntries(ids.map((id) => [id, readBound(this, id) ?? ''])) as Record<Id, string>;
  }

  /** The document as requests name it, uploaded first when it was just picked. A failed upload stops the save. */
  protected async document(attached: Attached | undefined): Promise<StoredDocument | undefined> {
    if (!attached) return undefined;
    if ('uri' in attached) {
      const before = this.uploaded.get(attached);
      if (before) return before;
      const { response, message } = await this.store.GlobalStore.uploadDocumentData(this.process, attached);
      const stored = response?.[0];
      if (!stored) throw new UploadFailed(message);
      const { original_filename: name, base_path: path, filename } = stored;
      const document = { name, path, filename, server: ACTIVE_HOST };
      this.uploaded.set(attached, document);
      return document;
    }
    const { docName, path, server = ACTIVE_HOST } = attached;
    return docName && path ? { name: docName, path, filename: docName, server } : undefined;
  }

  /**
   * The three keys by which most bodies name a document: `document_name`, `document_path` and
   * `document_server_name`, or those of another `prefix`. Without a document there are none.
   */
  protected async documentKeys(
    attached: Attached | undefined,
    nameOf: 'name' | 'filename' = 'name',
    prefix = 'document',
  ): Promise<Record<string, string>> {
    const document = await this.document(attached);
    return document
      ? {
          [`${prefix}_name`]: document[nameOf],
          [`${prefix}_path`]: document.path,
          [`${prefix}_server_name`]: document.server,
        }
      : {};
  }

  /** A document as claims for devices and travel name it. */
  protected async file(attached: Attached | undefined, nameOf: 'name' | 'filename' = 'name') {
    const document = await this.document(attached);
    return document && { filename: document[nameOf], filepath: document.path };
  }

  /** "Please fill Mandatory fields" when one of the values is empty. */
  protected mandatory(...values: unknown[]): string | undefined {
    const isMissing = (value: unknown) => isEmpty(value) || (Array.isArray(value) && value.length === 0);
    return values.some(isMissing) ? strings.CommonMessages.FillMandatoryFields : undefined;
  }
}
