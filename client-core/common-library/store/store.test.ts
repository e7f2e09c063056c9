/*
 * Tests how the stores of the core behave around configuration, session and host, with a fake
 * network that answers what a test tells it to and records the requests. Most tests make a store
 * of their own and dispatch to it directly. The last two use the shared `ReduxStore`, because they
 * check which store `logout`, `logError` and `CoreProvider` work on.
 */
import { createElement } from 'react';
import { act, create, type ReactTestRenderer } from 'react-test-renderer';
import { CoreConfigActions, coreConfigSlice } from './coreConfigSlice';
import { CoreProvider } from './CoreProvider';
import { getStore, setStore } from './currentStore';
import { CustomerActions } from './customerSlice';
import { fetchCoreConfig } from './fetchCoreConfig';
import { logError } from './logError';
import { logout } from './logout';
import { makeMockStore, makeStore } from './makeStore';
import { defaultMenuHubConfig } from './menuHubConfig';
import { ReduxStore } from './reduxStore';
import { loopbackServices } from '../network/loopbackServices';

const services = loopbackServices();
// React warns about updates wrapped in `act` unless this global is true.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

describe('the remote configuration', () => {
  it("replaces the whole default, and comes from the folder of the build's environment", async () => {
    const store = makeStore();
    // The teasers are missing here on purpose: if the answer were merged into the default, the
    // default's own would survive and the comparison would fail.
    const body = { ...defaultMenuHubConfig, rewardsTeasers: undefined, version: '2' };
    services.answerWith(() => ({ body }));
    await store.dispatch(fetchCoreConfig('development'));
    expect(services.requests[0]?.path).toBe('/AppResources/assets/core/development/coreConfig.json');
    expect(store.getState().coreConfig.menuConfig).toEqual(body);
  });

  it.each([
    ['an error', { status: 500 }],
    ['a page', { body: '<html></html>' }],
  ])('is replaced with the default after %s', async (_case, reply) => {
    const store = makeStore();
    // Version 2 is set first, so finding the default at the end proves a reset and not just a
    // store that was left alone.
    store.dispatch(CoreConfigActions.setMenuHubConfig({ ...defaultMenuHubConfig, version: '2' }));
    services.answerWith(() => reply);
    await store.dispatch(fetchCoreConfig('staging'));
    expect(store.getState().coreConfig.menuConfig).toEqual(defaultMenuHubConfig);
  });
});

it('keeps the server environment of a legacy cart in production only', () => {
  const store = makeStore();
  store.dispatch(CoreConfigActions.setXServerEnv('live-tx'));
  store.dispatch(CoreConfigActions.setProductionEnv());
  expect(store.getState().coreConfig).toMatchObject({
    bvdApiEnvironment: 'production',
    xServerEnv: 'live-tx',
  });
  // The same store goes from production to staging, so `live-tx` has to survive the first change
  // and give way to `live-va` in the second.
  store.dispatch(CoreConfigActions.setStagingEnv());
  expect(store.getState().coreConfig).toMatchObject({ bvdApiEnvironment: 'staging', xServerEnv: 'live-va' });
});

it('forgets the refresh token of an earlier session', () => {
  const store = makeStore();
  store.dispatch(CustomerActions.setAuthToken({ authToken: 'a', refreshToken: 'r', tokenType: 'korvu' }));
  // The second session brings no refresh token. Merging it into the first would leave `r` in place
  // beside the token `b`.
  store.dispatch(CustomerActions.setAuthToken({ authToken: 'b', tokenType: 'brevaro' }));
  expect(store.getState().customer.refreshToken).toBeUndefined();
});

it("works on the host's store once it is set", async () => {
  const host = makeMockStore({ mine: () => 1 });
  const session = CustomerActions.setAuthToken({ authToken: 'a', tokenType: 'korvu' });
  // Both stores hold the same token `a`, so that after `logout` an empty token in one and `a` in
  // the other show which store was used.
  ReduxStore.dispatch(session);
  host.dispatch(session);
  host.dispatch(coreConfigSlice.actions.setState({ conversationId: 'talk' }));
  expect(getStore()).toBe(ReduxStore);

  // `logout` and `logError` take no store as an argument, so they have to find the host's through
  // this setting.
  setStore(host);
  services.answerWith(() => ({}));
  logout();
  await logError({ data: 'lost', status: 500 });

  expect(host.getState()).toMatchObject({ mine: 1, customer: { authToken: '' } });
  expect(ReduxStore.getState().customer.authToken).toBe('a');
  expect(services.requests[0]).toMatchObject({
    path: '/log/v1',
    headers: { 'api-key': 'logKey' },
    body: '{"conversationId":"talk","logtype":"Client Core Error","message":{"data":"lost","status":500}}',
  });
});

it("sets up the core's own store when its provider is first mounted", async () => {
  services.answerWith(() => ({ body: { ...defaultMenuHubConfig, version: '3' } }));
  const provider = (env: 'development' | 'production') =>
    createElement(CoreProvider, { authChannel: 'iOS', env, isKorvuEcomm: true, salesChannel: 'IOS' });
  // Subscribes before the provider is mounted, so the arrival of version 3 can't be missed.
  const arrived = new Promise<void>((resolve) => {
    ReduxStore.subscribe(() => ReduxStore.getState().coreConfig.menuConfig.version === '3' && resolve());
  });
  // The test renderer logs that it is deprecated.
  jest.spyOn(console, 'error').mockImplementation();
  let screen: ReactTestRenderer | undefined;
  act(() => {
    screen = create(provider('development'));
  });
  // A later change of `env` must not set the store up again: there is still one request, for
  // development, and the environment stays `staging`.
  act(() => screen?.update(provider('production')));
  await arrived;
  expect(services.requests.map(({ path }) => path)).toEqual([
    '/AppResources/assets/core/development/coreConfig.json',
  ]);
  expect(ReduxStore.getState().coreConfig).toMatchObject({
    authChannel: 'iOS',
    bvdApiEnvironment: 'staging',
    isKorvuEcomm: true,
    salesChannel: 'IOS',
  });
});
