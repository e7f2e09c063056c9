import axios from 'axios';
import { customerApi } from './customerApi';
import { isSessionEnded } from './failures';
import { grantRetry } from './korvuApi';
import { korvuApiAuth } from './korvuApiAuth';
import { loopbackServices, type ServiceReply } from './loopbackServices';
import { loyaltyApi } from './loyaltyApi';
import { menuApi } from './menuApi';
import { menuApiContentGateway } from './menuApiContentGateway';
import { orderApi } from './orderApi';
import { paymentApi } from './paymentApi';
import { renewalWait } from './renewSession';
import type { RequestDescription } from './requestTypes';
import { beginSession } from '../store/beginSession';
import { CoreConfigActions, coreConfigSlice } from '../store/coreConfigSlice';
import { setStore } from '../store/currentStore';
import { CustomerActions } from '../store/customerSlice';
import { logout } from '../store/logout';
import { makeStore } from '../store/makeStore';

type Group = 'customer' | 'order' | 'payment' | 'loyalty' | 'content' | 'menu';

/** An endpoint in each request group that sends any request. */
const send = {
  customer: customerApi.injectEndpoints({
    endpoints: (builder) => ({
      sendV1: builder.mutation<unknown, RequestDescription>({ query: (it) => it }),
    }),
  }).endpoints.sendV1,
  order: orderApi.injectEndpoints({
    endpoints: (builder) => ({
      sendV2: builder.mutation<unknown, RequestDescription>({ query: (it) => it }),
    }),
  }).endpoints.sendV2,
  payment: paymentApi.injectEndpoints({
    endpoints: (builder) => ({
      sendPay: builder.mutation<unknown, RequestDescription>({ query: (it) => it }),
    }),
  }).endpoints.sendPay,
  loyalty: loyaltyApi.injectEndpoints({
    endpoints: (builder) => ({
      sendLoyalty: builder.mutation<unknown, RequestDescription>({ query: (it) => it }),
    }),
  }).endpoints.sendLoyalty,
  content: menuApiContentGateway.injectEndpoints({
    endpoints: (builder) => ({
      sendContent: builder.mutation<unknown, RequestDescription>({ query: (it) => it }),
    }),
  }).endpoints.sendContent,
  menu: menuApi.injectEndpoints({
    endpoints: (builder) => ({
      sendMenu: builder.mutation<unknown, RequestDescription>({ query: (it) => it }),
    }),
  }).endpoints.sendMenu,
};

const services = loopbackServices();
let store: ReturnType<typeof makeStore>;

grantRetry.pause = 1;

beforeEach(() => {
  services.answerWith(() => ({ body: {} }));
  store = makeStore();
  setStore(store);
  store.dispatch(CoreConfigActions.setAuthChannel('Android'));
  store.dispatch(CoreConfigActions.setSalesChannel('ANDROID'));
});

const request = (group: Group, description: RequestDescription) =>
  store.dispatch(send[group].initiate(description));

const signIn = (tokenType: 'korvu' | 'brevaro' = 'korvu') =>
  store.dispatch(CustomerActions.setAuthToken({ authToken: 'old', refreshToken: 'refresh', tokenType }));

const bearer = { authorization: 'Bearer old' };

describe('a request', () => {
  it.each<[Group, boolean, string, Record<string, string>, Record<string, string>]>([
    [
      'customer',
      true,
      '/customer-gateway/v1/x',
      {},
      { 'api-key': 'stagingCustomerKey', authorization: 'Bearer old' },
    ],
    ['customer', false, '/bvdapi/v1/x', { key: 'androidV1' }, { authorization: 'Bearer old' }],
    ['order', true, '/ordering-gateway/x', { channel: 'ANDROID', key: 'stagingOrderingKey' }, bearer],
    ['order', false, '/bvdapi/v2/x', { key: 'stagingAndroidV2' }, bearer],
    ['payment', true, '/ordering-gateway/x', { channel: 'ANDROID', key: 'stagingOrderingKey' }, bearer],
    ['payment', false, '/bvpay/v1/x', { key: 'androidV1' }, bearer],
    [
      'loyalty',
      false,
      '/loyalty-gateway/v1/x',
      {},
      { 'api-key': 'stagingLoyaltyKey', authorization: 'Bearer old' },
    ],
    ['content', false, '/content-gateway/x', { apikey: 'stagingContentKey' }, { 'auth-token': 'old' }],
    ['menu', false, '/consolidated-gql/query', { apikey: 'stagingMenuKey' }, {}],
  ])(
    'has the right address, key and token: %s, commerce platform %s',
    async (group, isKorvu, path, query, headers) => {
      signIn();
      await request(group, {
        url: '/x',
        method: 'post',
        isKorvu,
        data: { a: 1 },
        params: { p: '1', key: 'mine' },
      });

      const [received] = services.requests;
      expect(received).toMatchObject({ method: 'POST', path, query: { p: '1', ...query }, body: '{"a":1}' });
      expect(received?.headers).toMatchObject({
        'client-middleware': 'client-core',
        'content-type': 'application/json',
      });
      const { akaatornr, authorization } = received?.headers ?? {};
      expect({
        akaatornr,
        authorization,
        'api-key': received?.headers['api-key'],
        'auth-token': received?.headers['auth-token'],
      }).toEqual(headers);
    },
  );

  it.each(['.', '..'])('is not sent if "%s" would change its path', async (code) => {
    const { error } = await request('order', { url: `/carts/promocode/${code}`, method: 'post' });
    expect(error).toEqual({ data: expect.stringContaining('path') });
    expect(services.requests).toEqual([]);
  });

  it('has a legacy token as "auth-token", and the edge header on the brand\'s own channel', async () => {
    signIn('brevaro');
    store.dispatch(CoreConfigActions.setAuthChannel('Brevaro'));
    store.dispatch(CoreConfigActions.setProductionEnv());
    await request('order', { url: '/x', method: 'get', data: null, headers: { Localization: 'here' } });

    expect(services.requests[0]).toMatchObject({
      query: { key: 'productionBrevaroV2' },
      headers: {
        'auth-token': 'old',
        akaatornr: 'productionEdge',
        localization: 'here',
        'x-server-env': 'live-va',
      },
      body: '',
    });
  });

  it('is not sent on a channel without keys', async () => {
    store.dispatch(coreConfigSlice.actions.setState({ authChannel: 'fridge' as 'iOS' }));
    const { error } = await request('order', { url: '/x', method: 'get' });
    expect(error).toEqual({ data: 'No service keys for "fridge" in "staging".' });
    expect(services.requests).toEqual([]);
  });
});

describe('a failed request', () => {
  it.each<[string, ServiceReply, unknown]>([
    [
      'a numeric code',
      { status: 500, body: { code: 500, message: 'x' } },
      { data: { errorCode: '500', message: 'x' }, status: 500 },
    ],
    [
      'a description before the message',
      { status: 400, body: { error_code: '0703', details: [{ error_description: 'd' }], message: 'm' } },
      { data: { errorCode: '0703', message: 'd' }, status: 400 },
    ],
    [
      'no details, no code',
      { status: 404, body: { details: [], message: 'm' } },
      { data: { errorCode: 'undefined', message: 'm' }, status: 404 },
    ],
    ['no body', { status: 503 }, { data: 'Request failed with status code 503', status: 503 }],
    ['no reply in time', { delay: 300 }, { data: 'timeout of 100ms exceeded' }],
  ])('returns an error record for %s', async (_case, reply, error) => {
    if (reply.delay) store.dispatch(CoreConfigActions.setAxiosTimeout(100));
    services.answerWith(() => reply);
    expect((await request('customer', { url: '/x', method: 'get' })).error).toEqual(error);
  });

  it('can be a timeout of the menu service, too', async () => {
    store.dispatch(CoreConfigActions.setAxiosTimeout(100));
    services.answerWith(() => ({ delay: 300 }));
    const { error } = await request('menu', { method: 'post', data: {} });
    expect(error).toEqual({ data: 'timeout of 100ms exceeded' });
  });

  it('can be a GraphQL reply with errors, even if it has data', async () => {
    services.answerWith(() => ({ body: { data: {}, errors: [{ message: 'no menu' }] } }));
    const { error } = await request('menu', { method: 'post', data: {} });
    expect(error).toEqual({ data: [{ message: 'no menu' }], message: 'GraphQL error' });
  });
});

describe('a 401', () => {
  const tokenPath = '/v1/oidc/oauth2/token';
  const grant = { access_token: 'new', refresh_token: 'refresh2', expires_in: 600, token_type: 'Bearer' };

  it.each<[Group, string, string]>([
    ['order', 'authorization', 'Bearer new'],
    ['content', 'auth-token', 'new'],
  ])('leads to one refresh and one retry (%s)', async (group, header, value) => {
    signIn();
    services.answerWith(({ path, headers }) => {
      if (path === tokenPath) return { body: grant };
      return headers[header] === value ? { body: { ok: true } } : { status: 401 };
    });
    expect((await request(group, { url: '/x', method: 'post', data: { a: 1 } })).data).toEqual({ ok: true });

    const [first, refresh, second] = services.requests;
    expect(refresh).toMatchObject({
      headers: { 'content-type': 'application/x-www-form-urlencoded' },
      body: 'client_id=bv_us_web&grant_type=refresh_token&refresh_token=refresh',
    });
    expect(second).toMatchObject({ ...first, headers: { ...first?.headers, [header]: value } });
    expect(services.requests).toHaveLength(3);
    expect(store.getState().customer).toMatchObject({
      authToken: 'new',
      refreshToken: 'refresh2',
      tokenType: 'korvu',
    });
  });

  it('does not lead to a second retry', async () => {
    signIn();
    services.answerWith(({ path }) =>
      path === tokenPath ? { body: grant } : { status: 401, body: { code: 1 } },
    );
    const { error } = await request('order', { url: '/x', method: 'get' });
    expect(error).toEqual({ data: { errorCode: '1' }, status: 401 });
    expect(services.requests.map(({ path }) => path)).toEqual(['/bvdapi/v2/x', tokenPath, '/bvdapi/v2/x']);
  });

  it('reaches the caller when the refresh fails three times', async () => {
    signIn();
    services.answerWith(() => ({ status: 401 }));
    expect((await request('order', { url: '/x', method: 'get' })).error).toMatchObject({ status: 401 });
    expect(services.requests.filter(({ path }) => path === tokenPath)).toHaveLength(3);
    expect(store.getState().customer.authToken).toBe('old');
  });

  it('does not refresh a legacy token', async () => {
    signIn('brevaro');
    services.answerWith(() => ({ status: 401 }));
    await request('order', { url: '/x', method: 'get' });
    expect(services.requests).toHaveLength(1);
  });

  /** Accepts only the renewed token, and the refresh token only once, as most services do. */
  const renewOnce = (delay = 0) => {
    const unused = new Set(['refresh']);
    services.answerWith(({ path, headers, body }) => {
      if (path !== tokenPath) return { status: headers.authorization === 'Bearer new' ? 200 : 401, body: {} };
      const isUnused = unused.delete(new URLSearchParams(body).get('refresh_token') ?? '');
      return isUnused ? { body: grant, delay } : { status: 400 };
    });
  };
  const grants = () => services.requests.filter(({ path }) => path === tokenPath);

  it('leads to a single refresh for all requests with the same token, even late ones', async () => {
    signIn();
    renewOnce(50);
    const late = axios.interceptors.response.use(undefined, async (failure) => {
      if (failure.config.url.endsWith('/late')) await new Promise((resolve) => setTimeout(resolve, 150));
      throw failure;
    });
    const outcomes = await Promise.all(
      (['order', 'customer', 'loyalty', 'order'] as const).map((group, place) =>
        request(group, { url: place === 3 ? '/late' : '/x', method: 'get' }),
      ),
    );
    axios.interceptors.response.eject(late);
    expect(outcomes.map(({ error }) => error)).toEqual([undefined, undefined, undefined, undefined]);
    expect(grants()).toHaveLength(1);
  });

  it('gives up on a slow refresh, which still counts when it arrives', async () => {
    signIn();
    renewOnce(150);
    renewalWait.longest = 20;
    const { error } = await request('order', { url: '/x', method: 'get' });
    renewalWait.longest = 10_000;
    expect(error).not.toHaveProperty('status');
    expect((await request('order', { url: '/x', method: 'get' })).data).toEqual({});
    expect(grants()).toHaveLength(1);
  });

  it.each<[string, ServiceReply]>([
    ['is down', { status: 503 }],
    ['is hidden by a sign-in page', { body: '<html>Welcome to our network</html>' }],
    ['returns no token', { body: { refresh_token: 'refresh2', expires_in: 600 } }],
  ])('does not end the session when the identity service %s', async (_case, reply) => {
    signIn();
    services.answerWith(({ path }) => (path === tokenPath ? reply : { status: 401 }));
    const { error } = await request('order', { url: '/x', method: 'get' });
    expect(error).toBeDefined();
    expect(error).not.toMatchObject({ status: 401 });
    expect(store.getState().customer).toMatchObject({ authToken: 'old', refreshToken: 'refresh' });
  });
});

describe('a session that has ended', () => {
  const signInAnother = () =>
    beginSession(store.dispatch, { authToken: 'other', tokenType: 'korvu', isGuest: false });

  it.each([
    ['signs out', () => logout(), ''],
    ['signs in again', signInAnother, 'other'],
  ])('is not renewed, and sends no more requests, when the customer %s', async (_case, change, authToken) => {
    signIn();
    services.answerWith(({ path }) => {
      if (!path.endsWith('/token')) return { status: 401 };
      change();
      return { body: { access_token: 'new', refresh_token: 'refresh2', expires_in: 600 } };
    });
    const { error } = await request('order', { url: '/x', method: 'get' });
    expect(error).toBeDefined();
    expect(error).not.toMatchObject({ status: 401 });
    expect(store.getState().customer.authToken).toBe(authToken);
    expect(services.requests).toHaveLength(2);
  });

  it.each([
    ['signs out', () => logout()],
    ['signs in again', signInAnother],
  ])('aborts running requests with a reason when the customer %s', async (_case, change) => {
    signIn();
    services.answerWith(() => {
      change();
      return { delay: 5_000 };
    });
    const start = Date.now();
    const { error } = await request('customer', { url: '/x', method: 'get' });
    expect(isSessionEnded(error)).toBe(true);
    expect(Date.now() - start).toBeLessThan(2_000);
  });
});

it.each<[string, ServiceReply]>([
  ['a page', { body: '<html></html>' }],
  ['no token', { body: {} }],
])('fails to sign in a guest when the reply holds %s', async (_case, reply) => {
  services.answerWith(() => reply);
  const { error } = await store.dispatch(korvuApiAuth.endpoints.korvuGuestSignIn.initiate());
  expect(error).toBeDefined();
  expect(store.getState().customer).toMatchObject({ authToken: '', isGuest: false });
});

it('signs in as a guest', async () => {
  services.answerWith(() => ({ body: { access_token: 'guest', refresh_token: 'r', expires_in: 60 } }));
  await store.dispatch(korvuApiAuth.endpoints.korvuGuestSignIn.initiate());
  expect(services.requests[0]?.body).toBe('client_id=bv_us_web&grant_type=guest');
  expect(store.getState().customer).toMatchObject({ authToken: 'guest', refreshToken: 'r', isGuest: true });
});

it.each<[string, RequestDescription, ServiceReply, string]>([
  ['a legacy cart', { url: '/carts', method: 'post' }, { headers: { 'x-server-env': 'live-tx' } }, 'live-tx'],
  ['a legacy cart without an environment', { url: '/carts', method: 'post' }, {}, 'live-va'],
  [
    'a legacy line',
    { url: '/carts/items', method: 'post' },
    { headers: { 'x-server-env': 'live-tx' } },
    'before',
  ],
  [
    'a commerce cart',
    { url: '/carts', method: 'post', isKorvu: true },
    { headers: { 'x-server-env': 'live-tx' } },
    'before',
  ],
])('keeps the server environment of %s', async (_case, description, reply, expected) => {
  store.dispatch(CoreConfigActions.setXServerEnv('before'));
  services.answerWith(() => ({ body: {}, ...reply }));
  await request('order', description);
  expect(store.getState().coreConfig.xServerEnv).toBe(expected);
});

it('logs no secrets, neither in debug mode nor for failed requests', async () => {
  const log = jest.spyOn(console, 'log').mockImplementation();
  signIn();
  store.dispatch(CoreConfigActions.setDebugMode(true));
  services.answerWith(({ path }) => ({ status: path.endsWith('token') ? 400 : 401 }));
  const data = { username: 'ann', password: 'hunter2', cards: [{ pin: '4711' }] };
  await request('customer', { url: '/login', method: 'post', data, isKorvu: true });
  await request('menu', { method: 'post', data: {} });

  const written = JSON.stringify([log.mock.calls, jest.mocked(console.warn).mock.calls]);
  expect(written).toContain('ann');
  expect(written).toContain('/customer-gateway/v1/login');
  expect(written).toContain('grant_type=refresh_token');
  expect(written).not.toMatch(
    /hunter2|4711|Bearer old|refresh_token=refresh|stagingCustomerKey|stagingMenuKey/,
  );
});
