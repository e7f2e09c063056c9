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
  /** Prefix of every relative path. By default, the staging services. */
  baseUrl?: string | null;
  /** Addresses that always go to the network. */
  passThrough?: string[];
  platform?: Platform;
  handlers?: MockHandler[];
  /** Reports a request without a route instead of letting it through. */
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

/** Starts a server inside the app that answers its requests. Starting it again replaces the first one. */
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

/** Whether the server has answered a request whose address contains the text. Requires `trackRequests`. */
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
 * Merges the caller's replies into those of the same route, which keeps its timing and custom response. Changes to a
 * default route also apply to later starts.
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

/** Records are merged field by field. A list replaces the other reply. */
function laidOver(data: object, own: object): object {
  return Array.isArray(data) || Array.isArray(own) ? own : { ...data, ...own };
}

/** The server needs a name for each variable part of a path. */
function withNamedParts(url: string): string {
  let count = 0;
  return url.replace(/\*/g, () => `:part${count++}`);
}

/** Lets everything without a route through, both on the hosts of the routes and on all other hosts. */
function letTheRestThrough(server: Server, routes: MockHandler[]) {
  const hostOf = (address: string, relativeTo = globalThis.location?.origin ?? '') =>
    /^https?:\/\/[^/]+/.exec(address)?.[0] ?? relativeTo;
  const servicesHost = hostOf(server.urlPrefix);
  const hosts = new Set([servicesHost, ...routes.map(({ url }) => hostOf(url, servicesHost))]);
  server.passthrough();
  for (const host of hosts) if (host) server.passthrough(`${host}/**`);
  server.passthrough((request) => !hosts.has(hostOf(request.url)));
}

/** The HTTP client waits for `loadend` if a request has that handler, but on phones, mocked requests never call it. */
function dropLoadEndHandlers() {
  globalThis.XMLHttpRequest = new Proxy(globalThis.XMLHttpRequest, {
    construct(Request, values) {
      const request = Reflect.construct(Request, values) as XMLHttpRequest;
      Reflect.deleteProperty(request, 'onloadend');
      return request;
    },
  });
}
