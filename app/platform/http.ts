import { isAndroid } from './device';

interface HttpRequest {
  method: string;
  url: string;
  headers: Record<string, string>;
  body?: string | FormData;
  /** Milliseconds until the request counts as unanswered. */
  timeout: number;
  responseType?: 'text' | 'bytes';
  /** Breaks the request off. */
  signal?: AbortSignal;
  /** Share of the body sent so far, from 0 to 1. */
  onProgress?(share: number): void;
}

export interface HttpAnswer {
  status: number;
  /** The body, empty when bytes were asked for. */
  text: string;
  /** The body, empty when text was asked for. */
  bytes: Uint8Array<ArrayBuffer>;
  base64(): string;
}

/** Resolves with the server's answer, whatever its status, and rejects when there is none. */
export function request(options: HttpRequest): Promise<HttpAnswer> {
  const { method, url, headers, body, timeout, responseType = 'text', signal, onProgress } = options;
  return new Promise((resolve, reject) => {
    const xhr = new XMLHttpRequest();
    xhr.open(method, url);
    // the token alone says who asks; cookies would outlive the session
    xhr.withCredentials = false;
    // Android would keep the answers on the phone; an iPhone has no cache for them, see app.config.ts
    if (isAndroid) xhr.setRequestHeader('Cache-Control', 'no-store');
    for (const [name, value] of Object.entries(headers)) {
      // the type of a form names its boundary, which only the platform knows
      if (body instanceof FormData && name.toLowerCase() === 'content-type') continue;
      xhr.setRequestHeader(name, value);
    }
    xhr.timeout = timeout;
    xhr.responseType = responseType === 'bytes' ? 'arraybuffer' : 'text';
    if (onProgress) {
      xhr.upload.onprogress = ({ loaded, total }) => onProgress(total ? loaded / total : 0);
    }
    xhr.onload = () => {
      const bytes = new Uint8Array<ArrayBuffer>(responseType === 'bytes' ? xhr.response : 0);
      const text = responseType === 'text' ? xhr.responseText : '';
      resolve({ status: xhr.status, text, bytes, base64: () => toBase64(bytes) });
    };
    xhr.onerror = () => reject(new Error('The server cannot be reached'));
    xhr.ontimeout = () => reject(new Error('The server did not answer in time'));
    xhr.onabort = () => reject(new Error('The request was broken off'));
    signal?.addEventListener('abort', () => xhr.abort());
    xhr.send(body);
  });
}

function toBase64(bytes: Uint8Array): string {
  const step = 0x8000; // more arguments would overflow the call stack
  let binary = '';
  for (let at = 0; at < bytes.length; at += step) {
    binary += String.fromCharCode(...bytes.subarray(at, at + step));
  }
  return btoa(binary);
}
