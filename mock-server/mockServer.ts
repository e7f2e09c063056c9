import { createRouteHandler, mirageMiddleware } from '@graphql-mocks/mirage';
import type { GraphQLSchema } from 'graphql';
import { createServer, type Server } from 'miragejs';
import { Endpoints, Environments, Platform } from './endpoints';
import { isFakeRequest } from './guards';
import {
  addCartItemHandler,
  createCustomerCartHandler,
  customerInfoHandler,
  getCartHandler,
  getMenuHandler,
  korvuGuestSignInHandler,
  storeInfoHandler,
  storeSearchHandler,
  type MockHandler,
} from './mockHandlers';

export type MockServerOptions = {
  /** Prefix of every relative path; the staging services when absent. */
  baseUrl?: string | null;
  /** Addresses that always go to the network. */
  passThrough?: string[];
  platform?: Platform;
  handlers?: MockHandler[];
  /** Reports a request that no route answers, in place of letting it through. */
  errorOnUnIntercepted?: boolean;
  useDefaultHandlers?: boolean;
  graphQL?: { graphqlSchema: GraphQLSchema | string; resolverMap?: Record<string, unknown> };
  trackRequests?: boolean;
  environment?: string;
};

const experimentFiles = 'https://cdn.optimizely.com/*';

const defaultMockHandlers = [
  customerInfoHandler(),
  korvuGuestSignInHandler(),
  storeSearchHandler(),
  createCustomerCartHandler(),
  getCartHandler(),
  getMenuHandler(),
  storeInfoHandler(),
  addCartItemHandler(),
];

const running = globalThis as typeof globalThis & { server?: Server };

/** Answers the app's requests inside the running app. A second start takes the place of the first. */
export function initializeMockServer({
  baseUrl,
  passThrough = [],
  platform = Platform.Mobile,
  handlers = [],
  errorOnUnIntercepted = false,
  useDefaultHandlers = true,
  graphQL,
  trackRequests = false,
  environment = 'development',
}: MockServerOptions): Server {
  running.server?.shutdown();
  running.server = createServer({
    trackRequests,
    environment,
    routes() {
      if (platform === Platform.Mobile) dropLoadEndHandlers();
      this.urlPrefix = baseUrl ?? Environments.Staging;

      const routes = getCombinedHandlers(handlers, useDefaultHandlers);
      for (const { method, url, data, timing, customResponse } of routes) {
        this[method](withNamedParts(url), () => customResponse ?? data, { timing });
      }
      if (!errorOnUnIntercepted) letTheRestThrough(this, routes);
      this.passthrough(
        ...[experimentFiles, ...passThrough].map((pattern) => pattern.replace(/\/\*$/, '/**')),
      );

      if (graphQL) {
        const { graphqlSchema, resolverMap } = graphQL;
        const answer = createRouteHandler({
          middlewares: [mirageMiddleware()],
          dependencies: { mirageServer: this, graphqlSchema },
          resolverMap,
        });
        this.post(Endpoints.GraphQL, answer);
      }
    },
  });
  return running.server;
}

/** Whether the server, started with `trackRequests`, has answered a request whose address holds the text. */
export function mockServerDidHandleRequest({
  server,
  endpoint,
}: {
  server: Server;
  endpoint: string;
}): boolean {
  const { pretender } = server;
  const handled: unknown = 'handledRequests' in pretender ? pretender.handledRequests : [];
  for (const request of Array.isArray(handled) ? handled : []) {
    if (!isFakeRequest(request)) throw new Error('No valid Handled Requests in server');
    if (request.url.includes(endpoint)) return true;
  }
  return false;
}

/**
 * Lays the caller's replies over those of the same route; timing and custom response stay the first one's. A default
 * route keeps what was laid over it, also for later starts.
 */
function getCombinedHandlers(handlers: MockHandler[], useDefaultHandlers: boolean): MockHandler[] {
  const combined = useDefaultHandlers ? [...defaultMockHandlers] : [];
  for (const handler of handlers) {
    const same = combined.find(({ url, method }) => url === handler.url && method === handler.method);
    if (same) same.data = laidOver(same.data, handler.data);
    else combined.push({ ...handler });
  }
  return combined;
}

/** Records are joined field by field; a list has no fields to join, so it takes the other's place. */
function laidOver(data: object, own: object): object {
  return Array.isArray(data) || Array.isArray(own) ? own : { ...data, ...own };
}

/** The server knows a path's open parts by names. */
function withNamedParts(url: string): string {
  let count = 0;
  return url.replace(/\*/g, () => `:part${count++}`);
}

/** Everything under the prefix, beside the routes on other hosts, and on hosts without routes. */
function letTheRestThrough(server: Server, routes: MockHandler[]) {
  const hostOf = (address: string, relativeTo = globalThis.location?.origin ?? '') =>
    /^https?:\/\/[^/]+/.exec(address)?.[0] ?? relativeTo;
  const servicesHost = hostOf(server.urlPrefix);
  const hosts = new Set([servicesHost, ...routes.map(({ url }) => hostOf(url, servicesHost))]);
  server.passthrough();
  for (const host of hosts) if (host) server.passthrough(`${host}/**`);
  server.passthrough((request) => !hosts.has(hostOf(request.url)));
}

/** The HTTP client waits for `loadend` where a request has that handler, and on phones a mocked one never tells it. */
function dropLoadEndHandlers() {
  globalThis.XMLHttpRequest = new Proxy(globalThis.XMLHttpRequest, {
    construct(Request, values) {
      const request = Reflect.construct(Request, values) as XMLHttpRequest;
      Reflect.deleteProperty(request, 'onloadend');
      return request;
    },
  });
}
