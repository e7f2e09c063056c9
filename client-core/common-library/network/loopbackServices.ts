import { createServer, type IncomingHttpHeaders } from 'node:http';
import type { AddressInfo } from 'node:net';

/* For tests: every service of the core on one real HTTP server. */

type ReceivedRequest = {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: IncomingHttpHeaders;
  /** As sent. */
  body: string;
};

export type ServiceReply = {
  status?: number;
  headers?: Record<string, string>;
  /** Sent as JSON, except for a string, which is sent as it is. */
  body?: unknown;
  /** Milliseconds. */
  delay?: number;
};

type LoopbackServices = {
  /** What arrived since the last `answerWith`. */
  readonly requests: ReceivedRequest[];
  answerWith: (answer: (request: ReceivedRequest) => ServiceReply | Promise<ServiceReply>) => void;
};

const keys = (prefix: string) =>
  JSON.stringify({
    contentGateway: `${prefix}ContentKey`,
    customerGateway: `${prefix}CustomerKey`,
    loyaltyGateway: `${prefix}LoyaltyKey`,
    ordering: `${prefix}OrderingKey`,
    menu: `${prefix}MenuKey`,
    edge: `${prefix}Edge`,
    channels: { Android: `${prefix}AndroidV2`, Brevaro: `${prefix}BrevaroV2` },
  });

/** Starts the server for a test file, points the core's hosts to it, and silences warnings about failed requests. */
export function loopbackServices(): LoopbackServices {
  let requests: ReceivedRequest[] = [];
  let answer: Parameters<LoopbackServices['answerWith']>[0] = () => ({ status: 404 });

  const server = createServer(async (incoming, reply) => {
    const chunks: Buffer[] = [];
    for await (const chunk of incoming) chunks.push(chunk as Buffer);
    const url = new URL(incoming.url ?? '/', 'http://loopback');
    const request: ReceivedRequest = {
      method: incoming.method ?? '',
      path: url.pathname,
      query: Object.fromEntries(url.searchParams),
      headers: incoming.headers,
      body: Buffer.concat(chunks).toString(),
    };
    requests.push(request);
    const { status = 200, headers, body, delay } = await answer(request);
    if (delay) await new Promise((resolve) => setTimeout(resolve, delay));
    reply.writeHead(status, { 'content-type': 'application/json', ...headers });
    reply.end(typeof body === 'string' || body === undefined ? body : JSON.stringify(body));
  });

  beforeAll(async () => {
    await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
    const host = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
    Object.assign(process.env, {
      EXPO_PUBLIC_CORE_DEVELOPMENT_HOST: host,
      EXPO_PUBLIC_CORE_STAGING_HOST: host,
      EXPO_PUBLIC_CORE_PRODUCTION_HOST: host,
      EXPO_PUBLIC_CORE_STAGING_IDENTITY_HOST: host,
      EXPO_PUBLIC_CORE_PRODUCTION_IDENTITY_HOST: host,
      EXPO_PUBLIC_CORE_ASSETS_HOST: host,
      EXPO_PUBLIC_CORE_STAGING_KEYS: keys('staging'),
      EXPO_PUBLIC_CORE_PRODUCTION_KEYS: keys('production'),
      EXPO_PUBLIC_CORE_CHANNEL_KEYS: JSON.stringify({ Android: 'androidV1', Brevaro: 'brevaroV1' }),
      EXPO_PUBLIC_CORE_ERROR_LOG_URL: `${host}/log/v1`,
      EXPO_PUBLIC_CORE_ERROR_LOG_KEY: 'logKey',
    });
  });
  beforeEach(() => {
    jest.restoreAllMocks();
    jest.spyOn(console, 'warn').mockImplementation();
  });
  afterAll(async () => {
    server.closeAllConnections();
    await new Promise((resolve) => server.close(resolve));
  });

  return {
    get requests() {
      return requests;
    },
    answerWith: (next) => {
      requests = [];
      answer = next;
    },
  };
}
