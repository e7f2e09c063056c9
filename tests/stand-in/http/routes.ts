import type { IncomingHttpHeaders } from 'node:http';
import type { World } from '../world';

export type Call = {
  world: World;
  /** The address under which the caller reached the services. */
  origin: string;
  path: string;
  headers: IncomingHttpHeaders;
  query: URLSearchParams;
  /** The parsed JSON or form body. */
  body: unknown;
  /** The decoded value of a `:name` in the route's path. */
  param: (name: string) => string;
};

/** A reply other than JSON with status 200. */
export class Answer {
  constructor(
    readonly text: string | Buffer,
    readonly headers: Record<string, string> = {},
    readonly status = 200,
  ) {}
}

type Handler = (call: Call) => unknown;

/** Handlers by "METHOD /path/:name". A `*` at the end matches the rest of the path. */
export type RouteTable = Record<string, Handler>;

type Route = { method: string; pattern: RegExp; names: string[]; handler: Handler };

/** Finds the handler of a request; earlier routes come first. */
export function routeFinder(table: RouteTable) {
  const routes = Object.entries(table).map(([key, handler]) => compile(key, handler));
  return (method: string, path: string) => {
    for (const { method: own, pattern, names, handler } of routes) {
      const match = own === method ? pattern.exec(path) : null;
      if (!match) continue;
      const values = new Map(names.map((name, place) => [name, decodeURIComponent(match[place + 1] ?? '')]));
      return { handler, param: (name: string) => values.get(name) ?? '' };
    }
    return undefined;
  };
}

function compile(key: string, handler: Handler): Route {
  const [method = '', path = ''] = key.split(' ');
  const names: string[] = [];
  const pattern = path
    .replace(/[.]/g, '\\.')
    .replace(/:(\w+)/g, (_, name: string) => {
      names.push(name);
      return '([^/]+)';
    })
    .replace(/\*$/, '.*');
  return { method, pattern: new RegExp(`^${pattern}$`), names, handler };
}
