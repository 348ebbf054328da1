/*
 * Answers HTTP calls as a demo API and can spoil its answers on request. A request is parsed into
 * a call, recorded, held back by the set delay, matched with a fault and only then passed to the
 * router, whose result goes out as JSON or raw bytes. Refusals and unexpected errors are thrown
 * rather than written on the spot, and one catch in the server callback turns them into a reply
 * and a report line.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { type Answer, type Bytes, type Call, Refusal, refuse } from './answers';
import { alter, type Fault, readFault } from './faults';
import { type Form, readForm } from './form';
import { answer } from './router';
import { delay, record, takeFault } from './simulate';
import { resetAll } from './state';

/**
 * Browsers block a cross-origin call that uses a custom header not listed here, so a new request
 * header of the app must be added. The preflight answer may be cached for 600 seconds.
 */
const corsHeaders = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET, POST, PUT, PATCH, DELETE',
  'Access-Control-Allow-Headers': 'Accept, Content-Type, Authorization, isMobile, demo-fault',
  'Access-Control-Max-Age': '600',
};

async function readBody(request: IncomingMessage): Promise<Form> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk);
  const content = Buffer.concat(chunks);
  const type = request.headers['content-type'] ?? '';
  // An empty body must leave before the parsing, because JSON.parse throws on an empty text.
  if (!content.length) return { body: {}, files: [] };
  try {
    if (type.startsWith('multipart/form-data')) return readForm(content, type);
    return { body: JSON.parse(content.toString()), files: [] };
  } catch (error) {
    // A refusal from the form reader keeps its own status and message; other parse errors become a
    // 400.
    if (error instanceof Refusal) throw error;
    return refuse(400, `The body is no ${type || 'JSON'}`);
  }
}

/** A key that comes twice has both values, with a comma between them. */
function readQuery(text: string): Call['query'] {
  const query: Call['query'] = {};
  for (const [key, value] of new URLSearchParams(text))
    query[key] = key in query ? `${query[key]},${value}` : value;
  return query;
}

async function readCall(request: IncomingMessage): Promise<Omit<Call, 'params'>> {
  // Only the first question mark divides the address: "/a/b?x=1?2" gives the path "a/b", once its
  // leading slash is gone, and the query "x=1?2".
  const [path = '', query = ''] = (request.url ?? '').split(/\?(.*)/s);
  return {
    method: request.method ?? 'GET',
    path: path.replace(/^\/+/, ''),
    query: readQuery(query),
    ...(await readBody(request)),
  };
}

function send(response: ServerResponse, status: number, type: string, content: string | Buffer): void {
  response.writeHead(status, { ...corsHeaders, 'Content-Type': type }).end(content);
}

function sendAnswer(response: ServerResponse, result: Answer | Bytes): void {
  if ('bytes' in result) send(response, 200, result.type, result.bytes);
  else if (result.status === 204) response.writeHead(204, corsHeaders).end();
  else {
    const { told, ...said } = result;
    // With `told`, the status inside the JSON differs from the one on the HTTP line, which stays
    // `result.status`.
    const body = 'told' in result ? { ...said, status: told } : said;
    send(response, result.status, 'application/json', JSON.stringify(body));
  }
}

/** The fault that this call suffers: one asked for by its own header, for tests with several phones, or by path. */
function faultOf(request: IncomingMessage, path: string): Fault | undefined {
  const header = request.headers['demo-fault'];
  const own = header ? readFault(JSON.parse(String(header))) : undefined;
  // A fault from the header counts only if its pattern matches the path. When it does, takeFault
  // is not called, so the shared faults stay as they are.
  return own && new RegExp(own.path).test(path) ? own : takeFault(path);
}

async function handle(request: IncomingMessage, response: ServerResponse): Promise<void> {
  if (request.method === 'OPTIONS') {
    response.writeHead(204, corsHeaders).end();
    return;
  }
  const call = await readCall(request);
  // A function, not a value: the router runs only when this is called, so each fault decides
  // whether the call takes effect.
  const reply = () => answer(call, request.headers.authorization);
  // Calls that steer the demo are neither recorded, delayed nor spoiled.
  if (call.path.startsWith('demo/')) {
    sendAnswer(response, reply());
    return;
  }
  record(call);
  if (delay.now) await wait(delay.now);
  const fault = faultOf(request, call.path);
  if (!fault) {
    sendAnswer(response, reply());
    return;
  }
  switch (fault.answer) {
    case 'never':
      // The connection stays open without an answer until the client gives up or `close` ends it.
      return;
    case 'lost':
      // a refusal is lost as well
      request.socket.destroy();
      reply();
      return;
    case 'cut':
      // Unlike a lost answer, the router never runs here, so nothing changes.
      request.socket.destroy();
      return;
    case 'html':
      send(response, fault.status, 'text/html', '<h1>Please wait</h1>');
      return;
    case 'empty':
      send(response, fault.status, 'application/json', '');
      return;
    case 'refuse':
      refuse(fault.status, fault.reason);
      break;
    case 'late':
      // Leaves the switch afterwards and answers below as usual.
      await wait(fault.ms);
  }
  try {
    const result = reply();
    sendAnswer(response, 'bytes' in result ? result : alter(fault, result));
  } catch (error) {
    // A refusal is altered like a normal answer, while bytes pass unaltered.
    throw error instanceof Refusal ? new Refusal(alter(fault, error.answer)) : error;
  }
}

/**
 * Object() lets even a thrown null or undefined be asked for its stack.
 */
const failureOf = (error: unknown): Answer =>
  error instanceof Refusal ? error.answer : { status: 500, message: String(Object(error).stack ?? error) };

interface DemoServer {
  port: number;
  close: () => Promise<void>;
  reset: () => void;
}

/** Starts the demo API; port 0 takes any free one. Each refused call is reported in a line. */
export function startServer(port: number, report: (line: string) => void = () => {}): Promise<DemoServer> {
  const server = createServer((request, response) => {
    handle(request, response).catch((error: unknown) => {
      const failure = failureOf(error);
      report(`${request.method} ${request.url} ${failure.status} ${failure.message}`);
      sendAnswer(response, failure);
    });
  });
  const close = () =>
    new Promise<void>((resolve) => {
      server.close(() => resolve());
      // Without this, the callback of `close` would wait for connections that are still open, such
      // as those of a call that is never answered.
      server.closeAllConnections();
    });
  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, () => {
      // With port 0 the system picks the port, so the real number must be read back here.
      const address: AddressInfo | string | null = server.address();
      resolve({ port: typeof address === 'object' && address ? address.port : port, close, reset: resetAll });
    });
  });
}
