import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { demoMember, expiringMember } from './demoMember';
import { Disturbances } from './http/disturbances';
import { readBody } from './http/readBody';
import { Refusal } from './http/refusal';
import { RequestLog } from './http/requestLog';
import { Answer, routeFinder } from './http/routes';
import { webFile } from './http/webFiles';
import { recall, remember } from './memory';
import { pictureRoutes } from './pictures/pictureRoutes';
import { cartRoutes } from './services/carts';
import { courierRoutes } from './services/courierPage';
import { addMember, customerRoutes, type NewMember } from './services/customers';
import { identityRoutes } from './services/identity';
import { loyaltyRoutes } from './services/loyalty';
import { menuRoutes } from './services/menus';
import { addPastOrder, orderRoutes } from './services/orders';
import { paymentRoutes } from './services/payments';
import { newPayments } from './services/paymentsMemory';
import { placeRoutes } from './services/places';
import { startUpRoutes } from './services/startUpFiles';
import { storeRoutes } from './services/stores';
import { tokenReply } from './services/tokens';
import { webPageRoutes } from './services/webPages';
import type { World } from './world';

export type ServicesOptions = {
  /** 0, the default, uses a free port. */
  port?: number;
  /** Folder of the exported web app, served from the same origin. */
  webRoot?: string;
  /** Whether stores have opening hours. By default they never close, so that tests can order at any time. */
  storesClose?: boolean;
  /** A file in which customers, carts and orders are kept across restarts. */
  memory?: string;
  /** The time at which the services' clock starts. */
  time?: Date | string;
};

export type SentRequest = {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: IncomingMessage['headers'];
  body: unknown;
  /** Absent while the reply is pending, or if the connection was dropped. */
  status?: number;
};

export type Services = Awaited<ReturnType<typeof startServices>>;

const findRoute = routeFinder({
  ...identityRoutes,
  ...startUpRoutes,
  ...storeRoutes,
  ...menuRoutes,
  ...cartRoutes,
  ...orderRoutes,
  ...customerRoutes,
  ...loyaltyRoutes,
  ...paymentRoutes,
  ...placeRoutes,
  ...pictureRoutes,
  ...courierRoutes,
  ...webPageRoutes,
});

/** Starts stand-ins for the back-end services on localhost. Each start has its own data. */
export async function startServices(options: ServicesOptions = {}) {
  let clockOffset = 0;
  const setClock = (time: Date | string) => {
    clockOffset = new Date(time).getTime() - Date.now();
  };
  if (options.time) setClock(options.time);

  const world: World = {
    now: () => new Date(Date.now() + clockOffset),
    storesClose: options.storesClose ?? false,
    areStoresShut: false,
    customers: new Map(),
    revokedTokens: new Set(),
    signIns: new Map(),
    carts: new Map(),
    orders: new Map(),
    payments: newPayments(),
    ...(options.memory && recall(options.memory)),
  };
  if (!world.customers.has(demoMember.id)) {
    addMember(world, demoMember);
    addMember(world, expiringMember);
    addPastOrder(world, demoMember.id);
  }

  const disturbances = new Disturbances();
  const sent: SentRequest[] = [];
  const log = new RequestLog();
  const server = createServer((request, response) => {
    answer(request, response).catch((error: unknown) => {
      console.error(error);
      if (!response.headersSent) send(response, { error_code: 'Internal', message: String(error) }, 500);
      else response.destroy();
    });
  });

  async function answer(request: IncomingMessage, response: ServerResponse) {
    allowOtherOrigins(request, response);
    const { method = 'GET' } = request;
    if (method === 'OPTIONS') return void response.writeHead(204).end();
    const origin = `http://${request.headers.host ?? 'localhost'}`;
    const url = new URL(request.url ?? '/', origin);
    const route = findRoute(method, url.pathname);
    if (!route && options.webRoot && method === 'GET') {
      return send(response, await webFile(options.webRoot, url.pathname));
    }

    const record: SentRequest = {
      method,
      path: url.pathname,
      query: Object.fromEntries(url.searchParams),
      headers: request.headers,
      body: undefined,
    };
    sent.push(record);
    log.add(record, response);
    let reply: unknown;
    try {
      record.body = await readBody(request);
      record.path += operationPath(record.body);
      if (disturbances.isGivenUp(method, record.path)) send(response, { message: 'Gateway Timeout' }, 504);
      if (await disturbances.meet(method, record.path)) return void request.socket.destroy();
      if (!route) throw new Refusal(404, 'NotFound', `Nothing answers ${method} ${url.pathname}.`);
      const { headers, body } = record;
      reply = await route.handler({
        world,
        origin,
        path: url.pathname,
        headers,
        query: url.searchParams,
        body,
        param: route.param,
      });
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      reply = error;
    }
    if (options.memory && method !== 'GET') remember(options.memory, world);
    if (response.headersSent) return;
    if (await disturbances.meet(method, record.path, true)) return breakOff(response);
    record.status = reply instanceof Refusal || reply instanceof Answer ? reply.status : 200;
    if (reply instanceof Refusal) send(response, reply.body, reply.status);
    else send(response, disturbances.change(method, record.path, reply));
  }

  await new Promise<void>((resolve, reject) => {
    server.once('error', reject).listen(options.port ?? 0, '127.0.0.1', resolve);
  });
  const { port } = server.address() as AddressInfo;

  return {
    address: `http://localhost:${port}`,
    /** Stops the services and closes all connections. */
    close: () =>
      new Promise<void>((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),

    /** All requests so far, oldest first, including pictures and pages. `route` filters them: "POST /carts/items". */
    requests: (route = '* ') => {
      const [method, path = ''] = route.split(' ');
      return sent.filter((one) => (method === '*' || one.method === method) && one.path.endsWith(path));
    },
    forgetRequests: () => void sent.splice(0),
    /** All requests as text, a line each, including forgotten ones. */
    requestLog: log.toString,

    /** The orders that the stores have received, oldest first. */
    orders: () => [...world.orders.values()],

    /** Sets the services' clock. The browser has its own. */
    setClock,

    /*
     * Faults, by route: "POST /carts/items" is matched against the end of the path, `*` stands for one part of it,
     * and "*" alone means every request. They last until `recover`, or for the given number of requests.
     */
    slowDown: (route: string, milliseconds: number, times?: number) =>
      disturbances.add(route, { delay: milliseconds }, times),
    fail: (
      route: string,
      { status = 500, code = 'Internal', message = 'Something went wrong' } = {},
      times?: number,
    ) => disturbances.add(route, { refusal: new Refusal(status, code, message) }, times),
    refuseTokenOnce: (route = '*') =>
      disturbances.add(
        route,
        { refusal: new Refusal(401, 'Unauthorized', 'The access token has expired.') },
        1,
      ),
    dropConnection: (route: string, times?: number) => disturbances.add(route, { drop: true }, times),
    /** Like `slowDown` and `dropConnection`, but after the services have processed the request. */
    delayAnswer: (route: string, milliseconds: number, times?: number) =>
      disturbances.add(route, { delay: milliseconds, isAfterwards: true }, times),
    /** Holds the next answer back until the returned function is called. */
    holdAnswer: (route: string) => {
      let release = () => {};
      const until = new Promise<void>((resolve) => {
        release = resolve;
      });
      disturbances.add(route, { until, isAfterwards: true }, 1);
      return release;
    },
    loseAnswer: (route: string, times?: number) =>
      disturbances.add(route, { drop: true, isAfterwards: true }, times),
    /** The gateway gives up immediately, but the services process the request after the delay. */
    actLate: (route: string, milliseconds: number, times?: number) =>
      disturbances.add(route, { delay: milliseconds, isGivenUp: true }, times),
    /** Changes a reply, for example as a newer version of the service might. */
    changeAnswer: (route: string, change: (reply: unknown) => unknown) => disturbances.add(route, { change }),
    recover: () => disturbances.clear(),

    /** Closes all stores until tomorrow, both for the app and for the services. */
    closeStores: () => {
      world.areStoresShut = true;
    },

    /** Deletes all carts. The next request for one is refused with "Cart is not localized". */
    expireCarts: () => world.carts.clear(),
    /** Ends all payment sessions. Cards and tenders created in them are refused. */
    expirePaymentSessions: () => world.payments.sessions.clear(),
    /** Uses the second card processor for all cards from now on. */
    useCardCheckout: () => {
      world.payments.usesCheckout = true;
    },

    /** Adds an account and signs it in, for tests that skip the sign-in page. */
    addMember: (member: Partial<NewMember> = {}) => {
      const customer = addMember(world, {
        ...demoMember,
        id: undefined,
        addresses: [],
        email: `${Date.now()}@example.com`,
        ...member,
      });
      return { customerId: customer.id, ...tokenReply(world, customer.id, false) };
    },
  };
}

/** Appends the operation's name to the path of GraphQL requests, because they all share one route. */
function operationPath(body: unknown): string {
  const document = typeof body === 'object' && body && 'query' in body ? String(body.query) : '';
  const operation = /^\s*(?:query|mutation) (\w+)/.exec(document)?.[1];
  return operation ? `/${operation}` : '';
}

function send(response: ServerResponse, reply: unknown, status = 200) {
  if (reply instanceof Answer) {
    response.writeHead(reply.status, reply.headers).end(reply.text);
  } else {
    response.writeHead(status, { 'content-type': 'application/json' }).end(JSON.stringify(reply));
  }
}

/**
 * Breaks the connection in the middle of the reply. If it broke before the first byte, a browser would repeat the
 * request.
 */
function breakOff(response: ServerResponse) {
  response.writeHead(200, { 'content-type': 'application/json', 'content-length': 100 });
  response.write('{', () => response.destroy());
}

/** In development, the app is served from another port. */
function allowOtherOrigins(request: IncomingMessage, response: ServerResponse) {
  response.setHeader('access-control-allow-origin', request.headers.origin ?? '*');
  response.setHeader('access-control-expose-headers', '*');
  if (request.method !== 'OPTIONS') return;
  response.setHeader('access-control-allow-methods', 'GET, POST, PUT, DELETE');
  response.setHeader(
    'access-control-allow-headers',
    request.headers['access-control-request-headers'] ?? '*',
  );
  response.setHeader('access-control-max-age', '86400');
}
