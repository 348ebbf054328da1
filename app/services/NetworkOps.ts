import { addPrefix, Storage } from '../core/Storage';
import { strings } from '../core/strings';
import { showToast } from '../core/Utils';
import { openAlert } from '../platform/alert';
import { saveAndOpen } from '../platform/documents';
import { type HttpAnswer, request } from '../platform/http';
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

export interface DocumentRequest {
  /** The stored document's path on the server. */
  path: string;
}

type Headers = Record<string, string>;

const JSON_TIMEOUT = 60_000;
const TRANSFER_TIMEOUT = 300_000;
const OFFLINE = { status: 502 } as const;

/** The one way to the organisation's API. */
class HttpLayer {
  private session?: Session;

  async authInit(session: Session): Promise<void> {
    this.session = session;
    await session.init();
  }

  async getToken(): Promise<string> {
    const token = await Storage.get(addPrefix('authToken'));
    return token ? `Bearer ${token}` : '';
  }

  async setHeaders(config?: RequestConfig): Promise<Headers> {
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
      const body = parse(answer);
      if (isSuccess(answer, [200, 201])) return body;
      if (!isError(answer)) return undefined;
      void this.handleError(body);
      return { status: answer.status, data: body };
    } catch (failure) {
      console.warn(`GET ${route(path)} got no answer`, failure);
      return undefined;
    }
  }

  post(path: string, body?: unknown, config?: RequestConfig): Promise<unknown> {
    return this.change('POST', path, [200, 201, 204], body, config);
  }

  patch(path: string, body?: unknown, config?: RequestConfig): Promise<unknown> {
    return this.change('PATCH', path, [200, 201, 204], body, config);
  }

  put(path: string, body?: unknown, config?: RequestConfig): Promise<unknown> {
    return this.change('PUT', path, [200, 201, 204], body, config);
  }

  delete(path: string): Promise<unknown> {
    return this.change('DELETE', path, [200, 201]);
  }

  /** The bytes of a stored document as base64 text. */
  async streamImage(path: string, body: DocumentRequest): Promise<{ success: boolean; data: unknown }> {
    if (await isOffline()) return { success: false, data: undefined };
    try {
      const answer = await request({
        method: 'POST',
        url: urlFor(path) ?? '',
        headers: await this.documentHeaders(),
        body: JSON.stringify(body),
        timeout: TRANSFER_TIMEOUT,
        responseType: 'bytes',
      });
      log('POST', path, answer.status);
      return isSuccess(answer, [200, 201])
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
    try {
      const status = await saveAndOpen({
        url: urlFor(path) ?? '',
        headers: await this.documentHeaders(),
        body: JSON.stringify(body),
        name: body.path.split('/').pop() ?? '',
        type: mediaType(body.path),
        timeout: TRANSFER_TIMEOUT,
      });
      log('POST', path, status);
      if (status !== 200 && status !== 201) {
        setTimeout(() => openAlert('TAVU', 'No such file exist', [{ text: strings.Alert.ok }], false), 200);
      }
    } catch (failure) {
      console.warn(`POST ${route(path)} got no answer`, failure);
    }
    return undefined;
  }

  /** Ends the session when the server says that its token is no longer valid. */
  async handleError(body: unknown): Promise<void> {
    if (!this.session?.authToken || typeof body !== 'object' || !body) return;
    const { status, message } = body as { status?: unknown; message?: unknown };
    if (status === 401 && message === 'Invalid token') await this.session.logout();
  }

  private async documentHeaders(): Promise<Headers> {
    return { 'Content-Type': 'application/json', Authorization: await this.getToken() };
  }

  private async change(
    method: string,
    path: string,
    success: number[],
    body?: unknown,
    config?: RequestConfig,
  ): Promise<unknown> {
    const answer = await this.send(method, path, body, config);
    if (!answer) return OFFLINE;
    const content = parse(answer);
    if (isSuccess(answer, success)) return content;
    if (!isError(answer)) throw new Error(`Unexpected status ${answer.status}`);
    void this.handleError(content);
    return content ?? { status: answer.status };
  }

  /** Resolves with nothing when the phone is offline: the request is not sent. */
  private async send(
    method: string,
    path: string,
    body?: unknown,
    config?: RequestConfig,
  ): Promise<HttpAnswer | undefined> {
    if (await isOffline()) return undefined;
    const isForm = body instanceof FormData;
    const answer = await request({
      method,
      url: urlFor(path) ?? '',
      headers: await this.setHeaders(config),
      body: isForm || body === undefined ? body : JSON.stringify(body),
      timeout: isForm ? TRANSFER_TIMEOUT : JSON_TIMEOUT,
      onProgress: config?.onProgress,
    });
    log(method, path, answer.status);
    return answer;
  }
}

async function isOffline(): Promise<boolean> {
  if ((await Storage.get(addPrefix('isConnected'))) === 'true') return false;
  showToast(strings.CommonMessages.NoInternet);
  return true;
}

function isSuccess({ status }: HttpAnswer, codes: number[]): boolean {
  return codes.includes(status);
}

function isError({ status }: HttpAnswer): boolean {
  return status < 200 || status > 299;
}

/** The JSON body, or nothing when the answer is empty or no JSON. */
function parse({ text }: HttpAnswer): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

function mediaType(path: string): string {
  const extension = path.split(/[#?]/)[0]?.split('.').pop()?.toLowerCase();
  return extension === 'pdf' ? 'application/pdf' : `image/${extension}`;
}

/** Queries hold names and ids: the console gets none. */
const route = (path: string) => path.split('?')[0];

function log(method: string, path: string, status: number): void {
  console.log(method, route(path), status);
}

export const NetworkOps = new HttpLayer();
