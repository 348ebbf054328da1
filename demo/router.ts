/*
 * Gathers the handlers of the simulations and services into one table as the module loads, and
 * answers each call from it. A path is compared part by part, then the method is chosen among the
 * routes that fit, and last the placeholders are filled. Signed handlers get the employee whom the
 * token names; open ones get the call alone.
 */
import { type Answer, type Bytes, type Call, refuse } from './answers';
import { services } from './services';
import { employeeOf } from './sessions';
import { simulations } from './simulate';

interface Route {
  method: string;
  parts: string[];
  answer: (call: Call, authorization: string | undefined) => Answer | Bytes;
}

const routes: Route[] = [];

function add(name: string, answer: Route['answer']): void {
  const [method = '', path = ''] = name.split(' ');
  // A query in a route's name plays no part in matching, so names that differ only there count as
  // twins.
  const parts = path.replace(/\?.*/, '').split('/');
  const twin = routes.find((route) => route.method === method && route.parts.join('/') === parts.join('/'));
  if (twin) throw new Error(`Two services answer ${name}`);
  routes.push({ method, parts, answer });
}

for (const { open = {}, routes: signed = {} } of [simulations, ...services]) {
  for (const [name, handler] of Object.entries(open)) add(name, (call) => handler(call));
  for (const [name, handler] of Object.entries(signed)) {
    add(name, (call, authorization) => {
      // Looked up at each call, not when the route is added, so a token that expires meanwhile is
      // refused.
      const employee = employeeOf(authorization) ?? refuse(401, 'Invalid token');
      return handler({ ...call, employee });
    });
  }
}

const isParam = (part = '') => part.startsWith(':');

function matches({ parts }: Route, path: string[]): boolean {
  return parts.length === path.length && parts.every((part, index) => part === path[index] || isParam(part));
}

const literals = ({ parts }: Route) => parts.filter((part) => !isParam(part)).length;

/** Answers a call by the route that fits it; a route without placeholders comes before one with them. */
export function answer(call: Omit<Call, 'params'>, authorization: string | undefined): Answer | Bytes {
  const path = call.path.split('/');
  const fitting = routes.filter((route) => matches(route, path)).sort((a, b) => literals(b) - literals(a));
  // The method is checked after the path, which lets a wrong method get 405 and an unknown path
  // 404.
  const route = fitting.find(({ method }) => method === call.method);
  if (!route) {
    const methods = fitting.map(({ method }) => method).join(', ');
    return fitting.length
      ? refuse(405, `${call.path} answers ${methods}, not ${call.method}`)
      : refuse(404, `No such path: ${call.path}`);
  }
  const params: Record<string, string> = {};
  for (const [index, part] of route.parts.entries()) {
    // `:id` becomes the key `id`. Decoding follows the split, so an encoded slash stays inside its
    // value.
    if (isParam(part)) params[part.slice(1)] = decodeURIComponent(path[index] ?? '');
  }
  return route.answer({ ...call, params }, authorization);
}
