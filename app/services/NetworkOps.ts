import { INVALID_TOKEN, isRecord, isSuccess } from '../core/answers';
import { isConnected } from '../core/NetworkListener';
import { addPrefix, Storage } from '../core/Storage';
import { strings } from '../core/strings';
import { getFileName, getUrlExtension, showToast } from '../core/Utils';
import { openAlert } from '../platform/alert';
import { saveAndOpen } from '../platform/documents';
import { request } from '../platform/http';
import { urlFor } from './ServiceEnum';

/** Whoever holds the session: told when the server no longer accepts the token. */
interface Session {
  authToken: string;
  init(): Promise<void>;
  logout(): Promise<void>;
}

export interface RequestConfig {
  headerOverrides?: Record<string, string>;
  /** Share of the body sent so far, from 0 to 1. */
  onProgress?(share: number): void;
}

interface DocumentRequest {
  /** The stored document's path on the server. */
  path: string;
}

type Headers = Record<string, string>;

interface Answer {
  status: number;
  /** Nothing when the answer is empty or no JSON. */
  body: unknown;
}

const JSON_TIMEOUT = 60_000;
const TRANSFER_TIMEOUT = 300_000;
/** Done, with nothing to tell: an answer all the same. */
const NO_CONTENT = 204;
const OFFLINE = { status: 502, message: strings.CommonMessages.NoInternet } as const;

/** The one way to the organisation's API. */
class HttpLayer {
  private session?: Session;
  private transfers = new AbortController();

  async authInit(session: Session): Promise<void> {
    this.session = session;
    await session.init();
  }

  /** Breaks off every upload and download. What is still to come belongs to nobody any more. */
  endTransfers(): void {
    this.transfers.abort();
    this.transfers = new AbortController();
  }

  private async getToken(): Promise<string> {
    const token = await Storage.get(addPrefix('authToken'));
    return token ? `Bearer ${token}` : '';
  }

  private async setHeaders(config?: RequestConfig): Promise<Headers> {
    return {
      Accept: 'application/json',
      'content-Type': 'application/json',
      Authorization: await this.getToken(),
      isMobile: 'true',
      ...config?.headerOverrides,
    };
  }

  /** The answer's body; for an error answer its HTTP status with the body under `data`; nothing without an answer. */
  async get(path: string): Promise<unknown> {
    try {
      const answer = await this.send('GET', path);
      if (!answer) return OFFLINE;
      const { status, body } = answer;
      if (isSuccess(answer)) return body;
      return isError(status) ? { status, data: body } : undefined;
    } catch (failure) {
      console.warn(`GET ${route(path)} got no answer`, failure);
      return undefined;
    }
  }

  post(path: string, body?: unknown, config?: RequestConfig): Promise<unknown> {
    return this.change('POST', path, body, config);
  }

  patch(path: string, body?: unknown, config?: RequestConfig): Promise<unknown> {
    return this.change('PATCH', path, body, config);
  }

  put(path: string, body?: unknown, config?: RequestConfig): Promise<unknown> {
    return this.change('PUT', path, body, config);
  }

  delete(path: string): Promise<unknown> {
    return this.change('DELETE', path);
  }

  /** The bytes of a stored document as base64 text. */
  async streamImage(path: string, body: DocumentRequest): Promise<{ success: boolean; data: unknown }> {
    if (await isOffline()) return { success: false, data: undefined };
    const { signal } = this.transfers;
    try {
      const answer = await request({
        method: 'POST',
        url: urlFor(path) ?? '',
        headers: await this.documentHeaders(),
        body: JSON.stringify(body),
        timeout: TRANSFER_TIMEOUT,
        responseType: 'bytes',
        signal,
      });
      log('POST', path, answer.status);
      return hasBytes(answer.status)
        ? { success: true, data: answer.base64() }
        : { success: false, data: '' };
    } catch (failure) {
      console.warn(`POST ${route(path)} got no answer`, failure);
      return { success: false, data: failure };
    }
  }

  /** Saves a stored document on the phone and opens it. */
  async fetchBlobPost(path: string, body: DocumentRequest): Promise<typeof OFFLINE | undefined> {
    if (await isOffline()) return OFFLINE;
    const { signal } = this.transfers;
    try {
      const status = await saveAndOpen({
        url: urlFor(path) ?? '',
        headers: await this.documentHeaders(),
        body: JSON.stringify(body),
        name: getFileName(body.path),
        type: mediaType(body.path),
        timeout: TRANSFER_TIMEOUT,
        signal,
      });
      log('POST', path, status);
      if (!hasBytes(status)) {
        setTimeout(() => openAlert('TAVU', 'No such file exist', [{ text: strings.Alert.ok }], false), 200);
      }
    } catch (failure) {
      console.warn(`POST ${route(path)} got no answer`, failure);
    }
    return undefined;
  }

  /** Ends the session when the server says that its token is no longer valid. */
  private handleError(body: unknown, token: string | undefined): void {
    // A late answer to the token of an earlier session says nothing about the present one.
    if (!this.session || !token || token !== this.session.authToken) return;
    const { status, message } = Object(body);
    if (status === 401 && message === INVALID_TOKEN) void this.session.logout();
  }

  private async documentHeaders(): Promise<Headers> {
    return { 'Content-Type': 'application/json', Authorization: await this.getToken() };
  }

  private async change(
    method: string,
    path: string,
    body?: unknown,
    config?: RequestConfig,
  ): Promise<unknown> {
    const answer = await this.send(method, path, body, config);
    if (!answer) return OFFLINE;
    const { status } = answer;
    if (isSuccess(answer)) return answer.body;
    if (!isError(status)) throw new Error(`Unexpected status ${status}`);
    return answer.body ?? { status };
  }

  /** Resolves with nothing when the phone is offline: the request is not sent. */
  private async send(
    method: string,
    path: string,
    body?: unknown,
    config?: RequestConfig,
  ): Promise<Answer | undefined> {
    if (await isOffline()) return undefined;
    const token = this.session?.authToken;
    const { signal } = this.transfers;
    const isForm = body instanceof FormData;
    const { status, text } = await request({
      method,
      url: urlFor(path) ?? '',
      headers: await this.setHeaders(config),
      body: isForm || body === undefined ? body : JSON.stringify(body),
      timeout: isForm ? TRANSFER_TIMEOUT : JSON_TIMEOUT,
      signal: isForm ? signal : undefined,
      onProgress: config?.onProgress,
    });
    log(method, path, status);
    const answer = { status, body: status === NO_CONTENT ? { status } : parse(text) };
    // callers go by the status in the body, which some services leave out or write as a text
    if (isRecord(answer.body)) answer.body = { ...answer.body, status: statusOf(answer.body.status, status) };
    if (isError(status)) this.handleError(answer.body, token);
    return answer;
  }
}

async function isOffline(): Promise<boolean> {
  if (await isConnected()) return false;
  showToast(strings.CommonMessages.NoInternet);
  return true;
}

const statusOf = (own: unknown, status: number) =>
  own == null || (typeof own === 'string' && !/^\d+$/.test(own)) ? status : Number(own);

const hasBytes = (status: number) => status === 200 || status === 201;
const isError = (status: number) => status < 200 || status > 299;

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

function mediaType(path: string): string {
  const extension = getUrlExtension(path).toLowerCase();
  return extension === 'pdf' ? 'application/pdf' : `image/${extension}`;
}

/** Queries hold names and ids: the console gets none. */
const route = (path: string) => path.split('?')[0];

function log(method: string, path: string, status: number): void {
  console.log(method, route(path), status);
}

export const NetworkOps = new HttpLayer();
