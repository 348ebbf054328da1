/*
 * Starts a demo server and talks to it over HTTP, for tests that want real requests. The client is
 * bound to the port that the server reports, so the server must be up first. `call`, `signIn`,
 * `sent` and `next` all end in `send`, which deals in bytes, while `call` adds the JSON on both
 * sides.
 */
import { request } from 'node:http';
import { ServiceEnum } from '../app/services/ServiceEnum';
import type { Answer } from './answers';
import type { Fault, FaultKind } from './faults';
import { PASSWORD } from './people';
import { startServer } from './server';

/** A demo API of its own for tests, and the calls to it. */
export async function startDemo() {
  // Port 0 asks for whichever is free; the one obtained is read back from the server.
  const server = await startServer(0);
  return { ...server, ...clientFor(server.port) };
}

export type Demo = Awaited<ReturnType<typeof startDemo>>;

function clientFor(port: number) {
  // Resolves with the raw bytes whatever the HTTP status, so a refusal arrives as an answer; an
  // error of the connection rejects.
  const send = (method: string, path: string, body: string | Buffer, type: string, token = '') =>
    new Promise<Buffer>((resolve, reject) => {
      const headers = { 'Content-Type': type, Authorization: token && `Bearer ${token}` };
      // Each call has a connection of its own, so none stays open for reuse when the server
      // closes.
      const call = request({ agent: false, port, method, path: `/${path}`, headers }, (response) => {
        const chunks: Buffer[] = [];
        response.on('data', (chunk) => chunks.push(chunk)).on('end', () => resolve(Buffer.concat(chunks)));
      });
      call.on('error', reject).end(body);
    });

  const call = async (method: string, path: string, body?: object, token?: string): Promise<Answer> => {
    const sent = body ? JSON.stringify(body) : '';
    // A page or an empty body is no JSON and rejects here; tests of such answers can use `send`.
    return JSON.parse(String(await send(method, path, sent, 'application/json', token)));
  };

  const signIn = async (username: string) => {
    const { data } = await call('POST', ServiceEnum.Login, { username, password: PASSWORD, is_mobile: 1 });
    const token = String(Object(data).access_token);
    return {
      token,
      get: (path: string) => call('GET', path, undefined, token),
      post: (path: string, body: object) => call('POST', path, body, token),
    };
  };

  /** The bodies that have been sent to a path since the last reset, in their order. */
  const sent = async (path: string): Promise<unknown[]> => {
    const { data } = await call('GET', 'demo/log');
    const calls = data as { method: string; path: string; body: unknown }[];
    // The path matches as a substring, and reads are left out, the reading of this log among them.
    return calls.filter((it) => it.method !== 'GET' && it.path.includes(path)).map(({ body }) => body);
  };

  /** Lets the next call of a path suffer a fault; see `faults.ts`. */
  const next = (path: string, answer: FaultKind, more: Partial<Omit<Fault, 'path' | 'answer'>> = {}) =>
    call('POST', 'demo/next', { path, answer, ...more });
  return { send, call, signIn, sent, next };
}
