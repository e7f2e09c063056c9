/*
 * Runs the sign-in flow and the revocation against a local HTTP server that plays the identity
 * service. Each sign-in test passes its own function for the pages, which returns a redirect
 * address without showing anything. The server notes the requests it gets in calls, apart from
 * discovery, and lies replaces its replies. Both are reset before each test, while the server and
 * the client are shared by all.
 */
import { createHash } from 'node:crypto';
import { createServer, request as send, type IncomingMessage, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { codeFlow, revoke, type SignInClient } from '#/platform/codeFlow';

// Uses Node's digest, because the phone's is native.
jest.mock('expo-crypto', () => ({
  ...jest.requireActual('expo-crypto'),
  digestStringAsync: async (_algorithm: string, text: string) => mockDigest(text),
}));
/**
 * Jest moves the mock above the imports and lets its factory use only outer variables whose names
 * start with "mock". This one is read when a digest is requested, by which time it has its value.
 */
const mockDigest = (text: string) => createHash('sha256').update(text).digest('base64');

type Call = { path: string; authorization?: string; form: Record<string, string> };

const calls: Call[] = [];
/** Replaces the identity service's endpoints and its token reply. */
let lies: { discovery?: unknown; tokens?: unknown } = {};
let server: Server;
let client: SignInClient;

beforeAll(async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(nodeFetch);
  server = createServer(async (request, response) => {
    const path = request.url ?? '';
    response.setHeader('content-type', 'application/json');
    // Discovery is answered before calls is touched, so the tests count only token and revocation
    // requests.
    if (path === '/.well-known/openid-configuration') {
      // Reads the client at request time, because it is assigned only after the server has its
      // port.
      const endpoint = (name: string) => `${client.issuer}/${name}`;
      response.end(
        JSON.stringify(
          lies.discovery ?? {
            authorization_endpoint: endpoint('authorize'),
            token_endpoint: endpoint('token'),
            revocation_endpoint: endpoint('revoke'),
          },
        ),
      );
      return;
    }
    calls.push({ path, authorization: request.headers.authorization, form: await formOf(request) });
    const tokens = { access_token: 'access', refresh_token: 'refresh', expires_in: 900 };
    response.end(JSON.stringify(lies.tokens ?? tokens));
  });
  // Port 0 lets the system choose a free port, which is then read from the server's address.
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  const issuer = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  client = { issuer, clientId: 'app', redirectUrl: 'brevaro://signed-in', scopes: ['openid', 'offline'] };
});
afterAll(() => new Promise((done) => server.close(done)));
beforeEach(() => {
  // Empties the array in place, since the server's handler pushes to this same one.
  calls.splice(0);
  lies = {};
});

test('the pages get the action and the code challenge, whose verifier is exchanged for tokens', async () => {
  let asked = new URLSearchParams();
  const result = await codeFlow(client, 'register', async (address) => {
    asked = new URL(address).searchParams;
    return `${client.redirectUrl}?code=c0de&state=${asked.get('state')}`;
  });

  expect(Object.fromEntries(asked)).toMatchObject({
    action: 'register',
    client_id: 'app',
    scope: 'openid offline',
    redirect_uri: client.redirectUrl,
    code_challenge_method: 'S256',
  });
  const form = calls[0]?.form ?? {};
  expect(form).toMatchObject({ code: 'c0de', client_id: 'app', redirect_uri: client.redirectUrl });
  // The challenge must be the SHA-256 digest of the verifier in URL-safe base64. This proves that
  // the verifier sent with the code belongs to the challenge sent to the pages.
  expect(
    createHash('sha256')
      .update(form.code_verifier ?? '')
      .digest('base64url'),
  ).toBe(asked.get('code_challenge'));
  expect(result).toMatchObject({ accessToken: 'access', refreshToken: 'refresh' });
  // The server grants 900 seconds, which is 900,000 milliseconds. The lower limit leaves ten
  // seconds for rounding and the run itself.
  expect(Date.parse(result.accessTokenExpirationDate) - Date.now()).toBeGreaterThan(890_000);
});

test.each([
  ['closed pages', () => undefined],
  ['a refusal', (state: string) => `brevaro://signed-in?error=access_denied&state=${state}`],
  ['an answer to another question', () => 'brevaro://signed-in?code=c0de&state=other'],
])('%s give no tokens', async (_name, answer) => {
  const signIn = codeFlow(client, 'login', async (address) =>
    answer(new URL(address).searchParams.get('state') ?? ''),
  );
  await expect(signIn).rejects.toThrow();
  // No code may reach the token endpoint, not even in the last case, where the address holds a
  // code but the state differs from the one sent.
  expect(calls).toEqual([]);
});

test.each([
  ['names no pages', { discovery: {} }, 0],
  ['gives no token', { tokens: { expires_in: 900 } }, 1],
])('a service that %s causes an error', async (_name, said, opened) => {
  lies = said;
  const openPages = jest.fn(
    async (address: string) =>
      `brevaro://signed-in?code=c0de&state=${new URL(address).searchParams.get('state')}`,
  );
  await expect(codeFlow(client, 'login', openPages)).rejects.toThrow('The identity service');
  // Missing endpoints must stop the flow before the customer sees a page, hence 0. A missing token
  // shows only after the pages have returned a code, hence 1.
  expect(openPages).toHaveBeenCalledTimes(opened);
});

test('a token is revoked with the client id in header and body', async () => {
  await revoke(client, 'old');
  // Basic credentials are the id and the secret joined by a colon. The secret is empty, so nothing
  // follows the colon.
  const authorization = `Basic ${Buffer.from('app:').toString('base64')}`;
  expect(calls).toEqual([{ path: '/revoke', authorization, form: { token: 'old', client_id: 'app' } }]);
});

async function formOf(request: IncomingMessage) {
  return Object.fromEntries(new URLSearchParams(await textOf(request)));
}

async function textOf(message: IncomingMessage) {
  let text = '';
  for await (const part of message) text += part;
  return text;
}

/** The test renderer's own `fetch` has no network access. */
async function nodeFetch(address: Parameters<typeof fetch>[0], { method, headers, body }: RequestInit = {}) {
  // Resolves as soon as the reply's headers arrive. The body is read afterwards by textOf, and a
  // failed connection rejects.
  const answer = await new Promise<IncomingMessage>((resolve, reject) => {
    send(String(address), { method, headers: Object.fromEntries(Object.entries(headers ?? {})) }, resolve)
      .on('error', reject)
      .end(body);
  });
  return new Response(await textOf(answer), { status: answer.statusCode });
}
