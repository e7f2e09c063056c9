import { act, cleanup, render, waitFor } from '@testing-library/react-native';
import {
  isPageLost,
  KorvuPaymentView,
  type PaymentSessionHandle,
  type PaymentViewOptions,
} from 'payment-sdk';
import { type ComponentProps, useEffect, useImperativeHandle } from 'react';
import { Answer } from '../../../tests/stand-in/http/routes';
import { serveGuest, signInAsGuest } from '../../../tests/support/serveGuest';

type PageProps = ComponentProps<PaymentViewOptions['WebPage']>;

let services: Awaited<ReturnType<typeof serveGuest>>;
let page: PageProps | undefined;
let scripts: string[];
let told: { ready: number; errors: string[]; cards: unknown[] };

beforeAll(async () => {
  services = await serveGuest();
});
afterAll(() => services.close());
beforeEach(() => {
  services.recover();
  services.forgetRequests();
  page = undefined;
  scripts = [];
  told = { ready: 0, errors: [], cards: [] };
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'log').mockImplementation();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const good = '4111111111111111';
const refused = '4000000000000127';

test('a typed card becomes a permanent token, and one page can be used for several cards', async () => {
  const { session } = await openSession();
  await post('READY', 'READY');
  await post('VALIDATION_STATE', true);
  expect(told.ready).toBe(1);

  const [first, second] = [session.triggerSaveActionAsync(), session.triggerSaveActionAsync()];
  expect(scripts).toEqual([expect.stringContaining('triggerSaveAction')]);
  await type(good);
  const card = { cardType: 'VISA', lastFour: '1111', paymentMethod: expect.stringMatching(/^payment-/) };
  await expect(first).resolves.toMatchObject(card);
  expect(await second).toBe(await first);

  await type(good);
  await waitFor(() => expect(told).toMatchObject({ cards: [card], errors: [] }));
});

test('a render does not interrupt saving a card', async () => {
  const { session, rerender } = await openSession();
  await post('VALIDATION_STATE', true);
  const save = session.triggerSaveActionAsync();
  rerender();
  await type(good);
  await expect(save).resolves.toMatchObject({ lastFour: '1111' });
});

test('a card that arrives too late is not used for the next save', async () => {
  const { session } = await openSession();
  await post('VALIDATION_STATE', true);
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask', 'performance'] });
  const save = session.triggerSaveActionAsync().catch((error: unknown) => error);
  act(() => jest.advanceTimersByTime(5_000));
  expect(isPageLost(await save)).toBe(true);
  jest.useRealTimers();
  const next = session.triggerSaveActionAsync();
  await type(good);
  expect([await next, told.cards, told.errors]).toEqual([undefined, [], []]);
});

test('after a refused card, the customer can try again on the same page', async () => {
  const { session } = await openSession();
  await post('VALIDATION_STATE', true);
  const before = captureToken();
  const save = session.triggerSaveActionAsync();
  await type(refused);
  expect(await save).toMatchObject({ name: 'RetryableError' });
  await waitFor(() => expect(scripts.at(-1)).toContain('reloadForm'));
  expect(scripts.at(-1)).toMatch(/"accessToken":"[\w-]+","encryptionKey":"\w+"/);
  expect(scripts.at(-1)).not.toContain(before);
  expect(services.requests('POST /refreshPaymentSession')).toHaveLength(1);
});

test('a form can only be submitted when it reports that it is valid', async () => {
  const { session } = await openSession();
  await post('VALIDATION_STATE', true);
  await post('VALIDATION_STATE', 'true');
  const error = await session.triggerSaveActionAsync();
  expect(error).toEqual(new Error('form is not in a valid state for submission'));
  expect([scripts, told.errors]).toEqual([[], ['form is not in a valid state for submission']]);
});

test('unexpected messages are rejected, and their content is not reported', async () => {
  await openSession();
  await act(async () => page?.onMessage?.('4111111111111111'));
  await post('TOKEN', { nickName: '4111111111111111' });
  expect(told.errors).toEqual(['Unsupported message received from UCOM SDK', 'Tokenization failed.']);
});

test('an expired access token is renewed once, even if a gateway refuses it with a page, and the new one is kept', async () => {
  const replies = [new Answer('<html>Please sign in</html>', {}, 401)];
  services.changeAnswer('POST /beginPaymentSession', (reply) => replies.pop() ?? reply);
  const { accessToken: renewed } = await signInAsGuest();
  const renewAccessToken = jest.fn(async () => renewed);
  const { session } = await openSession({ renewAccessToken });
  expect(await session.getSavedPaymentMethods?.()).toEqual([]);
  expect(renewAccessToken).toHaveBeenCalledTimes(1);
  const [sent] = services.requests('POST /savedPaymentMethods');
  expect(sent?.headers.authorization).toBe(`Bearer ${renewed}`);
});

test('a request that is refused after the customer has left gets no new access token', async () => {
  const renewAccessToken = jest.fn();
  const { session } = await openSession({ renewAccessToken });
  services.refuseTokenOnce('POST /savedPaymentMethods');
  const request = session.getSavedPaymentMethods?.();
  cleanup();
  await request;
  expect(renewAccessToken).not.toHaveBeenCalled();
});

test.each([
  ['refuses', () => services.fail('POST /beginPaymentSession'), 'Could not start payment session'],
  ['breaks off', () => services.dropConnection('POST /beginPaymentSession'), 'Error: socket hang up'],
])('a service that %s causes an error', async (_how, disturb, message) => {
  disturb();
  await openSession();
  expect(told.errors).toEqual([message]);
});

test('an update without changes does not restart the session', async () => {
  const { session } = await openSession();
  await session.updatePaymentSession?.({});
  const [sent] = services.requests('POST /updatePaymentSession');
  const input = { sessionId: session.sessionId, device: { deviceId: 'device-1' } };
  expect(sent?.body).toMatchObject({ variables: { input } });
});

test('an update does not disturb the exchange of a card whose page has ended the session', async () => {
  const { session } = await openSession({ autoCloseForm: true });
  services.slowDown('POST /createPaymentToken', 200);
  await type(good);
  await session.updatePaymentSession?.({});
  await waitFor(() => expect(told).toMatchObject({ cards: [{ lastFour: '1111' }], errors: [] }));
});

test('a list that the service refuses is a failure, not an empty list', async () => {
  const { session } = await openSession();
  services.fail('POST /savedPaymentMethods');
  expect(await session.getSavedPaymentMethods?.()).toBeUndefined();
  expect(told.errors).toHaveLength(1);
});

test('an incomplete saved method is still listed, but not if it could not be used', async () => {
  const { session } = await openSession();
  const nodes = [{ paymentMethodId: '1', lastFour: null }, { lastFour: '1111' }, null];
  const edges = nodes.map((node) => ({ node }));
  services.changeAnswer('POST /savedPaymentMethods', () => ({ data: { savedPaymentMethods: { edges } } }));
  expect(await session.getSavedPaymentMethods?.()).toEqual([{ paymentMethodId: '1' }]);
  services.recover();
});

test('a page that never becomes ready is reported once', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask', 'performance'] });
  await openSession();
  act(() => jest.advanceTimersByTime(60_000));
  expect(told.errors).toEqual([expect.stringContaining('did not become ready')]);
});

test("a guest can't open a page of registered customers", async () => {
  await openSession({ pageType: 'USER_CHECKOUT' });
  expect(told.errors).toEqual(['Registered user card entry forms are not available to guest users']);
  expect(services.requests('POST /beginPaymentSession')).toEqual([]);
});

test('a processor that the app does not know is reported as a lost page', async () => {
  const onError = jest.fn();
  const config = { isGuest: true, processorType: 'OTHER' };
  const sessionConfig = Buffer.from(JSON.stringify(config)).toString('base64');
  await openSession({ sessionId: 'session-1', sessionConfig, onError });
  expect(onError.mock.calls.map(([error]) => isPageLost(error))).toEqual([true]);
});

/** Replaces the web view, so that tests can post the page's messages. */
function WebPage({ ref, ...props }: PageProps) {
  useImperativeHandle(ref, () => ({ runScript: (script) => void scripts.push(script) }));
  useEffect(() => {
    page = props;
  });
  return null;
}

const post = (type: string, message: unknown) =>
  act(async () => page?.onMessage?.(JSON.stringify({ type, message })));

async function openSession(options: Partial<PaymentViewOptions> = {}) {
  let session: PaymentSessionHandle | undefined;
  const { accessToken } = await signInAsGuest();
  const view = () => (
    <KorvuPaymentView
      WebPage={WebPage}
      device={{ model: 'Phone', getId: async () => 'device-1' }}
      apiUrlOverride="https://payments.test/bv_us/storefront/graphql"
      accessToken={`bearer ${accessToken}`}
      createPersistentToken
      autoCloseForm={false}
      onInit={(handle) => (session = handle)}
      onReady={() => (told.ready += 1)}
      onSuccess={(card) => told.cards.push(card)}
      onError={(error) => told.errors.push(error.message)}
      {...options}
    />
  );
  const { rerender } = render(view());
  await waitFor(() => expect(session ?? told.errors[0]).toBeDefined());
  return { session: session as PaymentSessionHandle, rerender: () => rerender(view()) };
}

const captureToken = () => /"accessToken":"([^"]+)"/.exec(page?.source.html ?? '')?.[1];

/** Exchanges a card for a token at its processor, as the page does. */
async function type(number: string) {
  const card = { number, expiry: '09/29', securityCode: '123', postalCode: '75024' };
  const body = JSON.stringify({ ...card, accessToken: captureToken() });
  const reply = await fetch('https://cards.test/card-capture/tokens', { method: 'POST', body });
  await post('TOKEN', await reply.json());
}
