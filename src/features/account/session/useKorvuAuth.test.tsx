import { act, renderHook, waitFor } from '@testing-library/react-native';
import axios from 'axios';
import {
  customerApi,
  customerApiAccount,
  loyaltyApi,
  orderApi,
  orderApiCart,
  PizzaBuilderActions,
  useGetCartQuery,
  useGetPointsQuery,
} from 'client-core';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { settleUnansweredOrder } from '#/features/checkout/unanswered-order/unansweredOrder';
import { loadContentCards } from '#/features/marketing/brazeApi';
import { BrazeActions } from '#/features/marketing/brazeSlice';
import { appCopy } from '#/foundation/texts/copy';
import { recorded } from '#/platform/browser/recorded';
import type { SignInResult } from '#/platform/signInPages';
import { showToast } from '#/platform/toast';
import { CustomClientCoreProvider } from '#/shell/store/CustomClientCoreProvider';
import { CustomStore } from '#/shell/store/store';
import {
  AppStateActions,
  setCarryoutLocalizationInfo,
  setDeliveryLocalizationInfo,
} from '#/state/appStateSlice';
import { useAppSelector } from '#/state/storeHooks';
import { useGetCustomerInfo } from '#/state/useGetCustomerInfo';
import { customAlertRef } from '#/ui/customAlert';
import { useKorvuAuth } from './useKorvuAuth';
import { callServices, changeCart } from '../../../../tests/stand-in/callServices';
import { startServices, type Services } from '../../../../tests/stand-in/startServices';
import { fillCart } from '../../../../tests/support/fillCart';
import { cachesToSettle, reachServices } from '../../../../tests/support/reachServices';
import { useSignInScreen } from '../sign-in/useSignInScreen';

/** Simulates the customer on the identity service's pages. */
let mockPages: () => Promise<SignInResult>;
jest.mock('#/platform/signInPages', () => ({
  ...jest.requireActual('#/platform/signInPages'),
  authorize: () => mockPages(),
}));
jest.mock('#/platform/settings', () => {
  const settings = jest.requireActual('#/platform/settings');
  const address = 'http://services';
  return {
    ...settings,
    buildKeys: { ...settings.buildKeys, KORVU_AUTH_URL: address, BREVARO_V1_URL: address },
  };
});
jest.mock('#/platform/toast', () => ({ showToast: jest.fn() }));

let services: Services;
beforeAll(async () => {
  services = await startServices();
  reachServices(services);
});
afterAll(async () => {
  await cachesToSettle();
  await services.close();
});
beforeEach(() => {
  services.recover();
});

const { getState, dispatch } = CustomStore;
const tokenRoute = 'POST /oauth2/token';
const { customerInfo } = customerApiAccount.endpoints;

/**
 * Opens the sign-in screen, and above it one that shows the customer's record and points, with functions to sign in and
 * out.
 */
function openScreen() {
  const { result } = renderHook(
    () => {
      const hasToken = useAppSelector((state) => Boolean(state.customer.authToken));
      return {
        ...useKorvuAuth(),
        signInScreen: useSignInScreen(),
        customer: useGetCustomerInfo().data,
        points: useGetPointsQuery(undefined, { skip: !hasToken }).currentData,
      };
    },
    {
      wrapper: ({ children }: { children: ReactNode }) => (
        <Provider store={CustomStore}>
          <CustomClientCoreProvider enableCoreConfig={false}>{children}</CustomClientCoreProvider>
        </Provider>
      ),
    },
  );
  return result;
}

type Callbacks = { onSuccess: () => void; onError: () => void };
async function outcomeOf(operation: (callbacks: Callbacks) => unknown) {
  const outcome = await act(
    () =>
      new Promise<string>((resolve) => {
        operation({ onSuccess: () => resolve('success'), onError: () => resolve('error') });
      }),
  );
  await act(requestsToEnd);
  return outcome;
}

/** Waits for the requests of the screen, and for those in the background. */
async function requestsToEnd() {
  for (const { util } of [customerApi, loyaltyApi]) {
    await Promise.allSettled(dispatch(util.getRunningQueriesThunk()));
  }
  // The store notifies its subscribers of changes in the request caches with the next frame.
  await new Promise((resolve) => requestAnimationFrame(resolve));
}

/** Creates an account and signs in on the identity service's pages. */
function makeMember(firstName: string) {
  const member = services.addMember({ firstName, email: `${firstName}@example.com` });
  mockPages = async () => ({
    accessToken: member.access_token,
    refreshToken: member.refresh_token,
    accessTokenExpirationDate: '2040-01-01T00:00:00.000Z',
  });
  return member;
}

const closePages = async () => {
  throw new Error('The sign-in pages were closed');
};

const timesTold = (wanted: string) => recorded.filter(({ call }) => call === wanted).length;
const lastTold = (service: string, call: string) =>
  recorded.findLast((told) => told.service === service && told.call === call)?.args;

test('a guest session is stored as one, even if the identity service does not say so', async () => {
  const screen = openScreen();
  const interceptor = axios.interceptors.response.use((reply) => {
    delete reply.data.is_guest;
    return reply;
  });
  expect(await outcomeOf(screen.current.signInGuest)).toBe('success');
  axios.interceptors.response.eject(interceptor);

  expect(getState().customer.isGuest).toBe(true);
  expect(getState().appState.korvuAuth).toMatchObject({ isGuest: true, authToken: expect.any(String) });
  expect(lastTold('analytics', 'logEvent')).toEqual(['login', { method: 'guest' }]);
});

test('a guest is also registered with the brand', async () => {
  const screen = openScreen();
  services.fail('POST /korvu-guest');
  expect(await outcomeOf(screen.current.signInGuest)).toBe('error');
});

test('a guest who signs in keeps the cart, even after cancelling once', async () => {
  const screen = openScreen();
  await outcomeOf(screen.current.signInGuest);
  await act(() => fillCart(services));

  mockPages = closePages;
  expect(await outcomeOf(screen.current.signIn)).toBe('error');
  expect(getState().appState.savedGuestID).toBeUndefined();

  const { access_token } = makeMember('Kim');
  expect(await outcomeOf(screen.current.signIn)).toBe('success');
  expect(getState().order.cart?.items).toHaveLength(1);
  expect(getState().customer).toMatchObject({ authToken: access_token, isGuest: false });
  expect(getState().appState.korvuAuth).toMatchObject({
    authTokenExpirationDate: '2040-01-01T00:00:00.000Z',
    isGuest: false,
  });
  const cart = await changeCart(callServices(services, access_token), 'GET', '');
  expect(cart.lineItems).toHaveLength(1);
});

test.each(['GET /customer', 'PUT /carts/reassign'])(
  'a guest who signs in keeps the cart when %s fails once',
  async (route) => {
    const screen = openScreen();
    await outcomeOf(screen.current.signInGuest);
    await act(() => fillCart(services));
    makeMember('Alex');
    services.fail(route, { status: 503 }, 1);
    expect(await outcomeOf(screen.current.signIn)).toBe('success');
    expect(getState().order.cart?.items).toHaveLength(1);
  },
);

test('a guest who signs in is told about an order whose answer was lost', async () => {
  const screen = openScreen();
  await outcomeOf(screen.current.signInGuest);
  const { total } = await act(() => fillCart(services));
  const customerId = (await dispatch(customerInfo.initiate(undefined, { subscribe: false }))).data
    ?.customerId;
  const order = { customerId, isGuest: true, lines: [], sentAt: Date.now(), total };
  dispatch(AppStateActions.setUnansweredOrders([order]));
  const show = jest.fn();
  customAlertRef.current = { show, hide: jest.fn() };
  makeMember('Robin');
  expect(await outcomeOf(screen.current.signIn)).toBe('success');
  // The app keeps looking.
  await act(() => dispatch(settleUnansweredOrder()));
  expect(show).toHaveBeenCalledWith(expect.objectContaining({ title: 'Did your order go through?' }));
  expect(getState().appState.unansweredOrders).toEqual([]);
});

test('a guest who signs in takes over their own cart, not that of an earlier session', async () => {
  const screen = openScreen();
  await outcomeOf(screen.current.signInGuest);
  await act(() => dispatch(customerInfo.initiate(undefined, { forceRefetch: true, subscribe: false })));
  services.fail(tokenRoute, { status: 400 }, 3);
  await outcomeOf(screen.current.signInGuest);
  await act(() => fillCart(services));

  makeMember('Ellis');
  expect(await outcomeOf(screen.current.signIn)).toBe('success');
  expect(getState().order.cart?.items).toHaveLength(1);
});

test.each([0, 1])(
  'who signs in above an open cart of %d lines is not told that it expired',
  async (lines) => {
    const screen = openScreen();
    await outcomeOf(screen.current.signInGuest);
    await act(() => fillCart(services, lines));
    const alert = { show: jest.fn(), hide: jest.fn() };
    customAlertRef.current = alert;
    const { unmount } = renderHook(() => useGetCartQuery(), {
      wrapper: ({ children }: { children: ReactNode }) => <Provider store={CustomStore}>{children}</Provider>,
    });
    services.forgetRequests();
    // The open cart sends its request first.
    for (const route of ['POST /carts', 'PUT /carts/reassign']) services.slowDown(route, 100);

    makeMember(`Jo${lines}`);
    await outcomeOf(screen.current.signIn);
    await waitFor(() => expect(getState().order.cart?.items).toHaveLength(lines));
    await act(() => Promise.all(dispatch(orderApi.util.getRunningMutationsThunk())));
    expect(services.requests('GET /carts').map(({ status }) => status)).toContain(400);
    expect(alert.show).not.toHaveBeenCalled();
    unmount();
  },
);

test('a cart that is still being transferred when the member signs out does not go to the next customer', async () => {
  const screen = openScreen();
  await outcomeOf(screen.current.signInGuest);
  await act(() => fillCart(services));
  makeMember('Toni');
  services.forgetRequests();
  jest.mocked(showToast).mockClear();
  services.slowDown('GET /customer', 300);
  await act(async () => void screen.current.signIn());
  await waitFor(() => expect(getState().customer.isGuest).toBe(false));
  await act(() => screen.current.logOut());
  await outcomeOf(screen.current.signInGuest);
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)));
  expect(services.requests('PUT /carts/reassign')).toEqual([]);
  expect(getState().order.cart).toBeUndefined();
  expect(showToast).not.toHaveBeenCalled();
});

test('signing in works even if the cart cannot be transferred, and keeps the scheduled time', async () => {
  const screen = openScreen();
  await outcomeOf(screen.current.signInGuest);
  const { storeNumber = '' } = await act(() => fillCart(services));
  const requestedTime = new Date(Date.now() + 86_400_000).toISOString();
  const scheduled = { storeNumber, occasion: 'CARRYOUT', requestedTime } as const;
  await act(() => dispatch(orderApiCart.endpoints.createCustomerCart.initiate(scheduled, { track: false })));
  services.fail('PUT /carts/reassign');
  makeMember('Robin');

  expect(await outcomeOf(screen.current.createAccount)).toBe('success');
  const { title } = appCopy.cart.reassignCartErr;
  expect(showToast).toHaveBeenCalledWith(expect.objectContaining({ type: 'errorToast', text1: title }));
  await waitFor(() => expect(getState().order.cart?.requestedTime).toBe(requestedTime));
});

test('marketing and monitoring are told who signed in, not who was signed in before', async () => {
  const screen = openScreen();
  makeMember('First');
  await outcomeOf(screen.current.signIn);
  await waitFor(() => expect(screen.current.customer?.firstName).toBe('First'));

  const { customerId } = makeMember('Second');
  await outcomeOf(screen.current.signIn);
  await waitFor(() => expect(screen.current.customer?.firstName).toBe('Second'));
  expect(lastTold('monitoring', 'setUserId')).toEqual([customerId]);
  expect(lastTold('crashReporting', 'setUserId')).toEqual([customerId]);
  expect(lastTold('marketing', 'changeUser')).toEqual([screen.current.customer?.crmId]);
  // Their messages are loaded afterwards.
  expect(recorded.findLast(({ service }) => service === 'marketing')?.call).toBe('getContentCards');
});

test('a member whose record did not load at sign-in gets their messages once it does', async () => {
  const screen = openScreen();
  makeMember('Late');
  services.fail('GET /customer');
  await outcomeOf(screen.current.signIn);
  expect(getState().appState.marketingId).toBeUndefined();

  services.recover();
  const loadedBefore = timesTold('getContentCards');
  // As the menu and the inbox do when they open.
  await act(() => dispatch(loadContentCards({ supressLoading: false })));
  await waitFor(() => expect(timesTold('getContentCards')).toBe(loadedBefore + 2));
  expect(lastTold('marketing', 'changeUser')).toEqual([getState().appState.marketingId]);
});

test('signing out removes all data of the customer, and no screen requests it without a session', async () => {
  const screen = openScreen();
  act(() => screen.current.signInScreen.handleContinueAsGuest());
  await waitFor(() => expect(getState().appState.savedGuestID).toBeDefined());
  const { access_token } = makeMember('Alex');
  await outcomeOf(screen.current.signIn);
  await act(() => fillCart(services));
  await waitFor(() => expect(screen.current.points).toBeDefined());
  services.forgetRequests();
  const { store } = getState().order;
  if (store) dispatch(setCarryoutLocalizationInfo({ store }));
  act(() => {
    dispatch(PizzaBuilderActions.incrementQuantity());
    dispatch(AppStateActions.setOrderConfirmationGuestDetails({ guestPhone: '2145550100' }));
    dispatch(BrazeActions.setInboxCards([]));
  });

  await act(() => screen.current.logOut());
  await act(requestsToEnd);
  await waitFor(() => expect(services.requests('POST /revoke')).toHaveLength(1));

  expect(services.requests('POST /revoke').map(({ body }) => body)).toMatchObject([{ token: access_token }]);
  expect(screen.current).toMatchObject({ customer: undefined, points: undefined });
  expect(getState().customer.authToken).toBe('');
  expect(getState().order.cart ?? getState().order.cartId).toBeUndefined();
  expect(getState().appState).not.toHaveProperty('korvuAuth');
  expect(getState().appState).not.toHaveProperty('marketingId');
  expect(getState().appState).not.toHaveProperty('orderConfirmationGuestDetails');
  expect(getState().brazeContentCards.inboxCards).toBeUndefined();
  expect(getState().pizzaBuilder.quantity).toBe(1);
  expect(getState().appState.autoLocalizationInfo).toEqual({ carryoutInfo: { store } });
  expect(services.requests().filter(({ path }) => /customer|points/.test(path))).toEqual([]);

  if (!store) throw new Error('There is no store.');
  const deliveryAddress = {
    address1: '7 Elm Street',
    city: 'Frisco',
    state: 'TX',
    deliveryInstructions: 'Gate 12',
  };
  dispatch(setDeliveryLocalizationInfo({ store, storeSearchPayload: {}, deliveryAddress }));
  await act(() => screen.current.logOut());
  expect(getState().appState).not.toHaveProperty('autoLocalizationInfo');
});

test('a session is refreshed with its refresh token, and is kept when the service refuses', async () => {
  const screen = openScreen();
  const { access_token } = makeMember('Sam');
  await outcomeOf(screen.current.signIn);

  expect(await outcomeOf(screen.current.refreshToken)).toBe('success');
  const { korvuAuth } = getState().appState;
  expect(korvuAuth).toMatchObject({ isGuest: false, refreshToken: expect.any(String) });
  expect(korvuAuth?.authToken).not.toBe(access_token);
  expect(Date.parse(korvuAuth?.authTokenExpirationDate ?? '')).toBeGreaterThan(Date.now() + 60_000);

  services.fail(tokenRoute, { status: 400 });
  expect(await outcomeOf(screen.current.refreshToken)).toBe('error');
  expect(getState().appState.korvuAuth).toEqual(korvuAuth);
});

test('a guest keeps their session and cart, and starts over when the session is refused', async () => {
  const screen = openScreen();
  await outcomeOf(screen.current.signInGuest);
  await act(() => fillCart(services));
  services.fail(tokenRoute, { status: 503 });
  expect(await outcomeOf(screen.current.signInGuest)).toBe('error');

  services.recover();
  expect(await outcomeOf(screen.current.signInGuest)).toBe('success');
  expect(getState().order.cart?.items).toHaveLength(1);
  const { authToken } = getState().customer;
  expect((await changeCart(callServices(services, authToken), 'GET', '')).lineItems).toHaveLength(1);

  services.fail(tokenRoute, { status: 400 }, 3);
  expect(await outcomeOf(screen.current.signInGuest)).toBe('success');
  expect(getState().order.cart).toBeUndefined();
  expect(getState().order.store).toBeDefined();
});

test('a member gets their own cart, not that of the previous customer', async () => {
  const screen = openScreen();
  makeMember('First');
  await outcomeOf(screen.current.signIn);
  await act(() => fillCart(services, 2));
  const { store } = getState().order;

  const { access_token } = makeMember('Second');
  expect(await outcomeOf(screen.current.signIn)).toBe('success');
  await waitFor(() =>
    expect(getState().order.cart).toMatchObject({ items: [], storeNumber: store?.storeNumber }),
  );
  const cart = await changeCart(callServices(services, access_token), 'GET', '');
  expect(cart.cartId).toBe(getState().order.cart?.cartId);
});

test('signing in only waits for the transfer of a cart, and signing out for nothing', async () => {
  const screen = openScreen();
  await outcomeOf(screen.current.signInGuest);
  services.slowDown('GET /customer', 60_000);
  services.slowDown('POST /carts', 60_000);
  services.slowDown('GET /openid-configuration', 60_000);
  makeMember('Lee');
  const signedIn = jest.fn();
  await act(async () => screen.current.signIn({ onSuccess: signedIn }));
  await waitFor(() => expect(signedIn).toHaveBeenCalled());
  await act(() => screen.current.logOut());
  expect(getState().customer.authToken).toBe('');
});

test('a sign-in that fails shows an error, and one that was cancelled does not', async () => {
  const screen = openScreen();
  mockPages = async () => {
    throw new Error('The identity service names no sign-in page');
  };
  expect(await outcomeOf(screen.current.signIn)).toBe('error');
  expect(showToast).toHaveBeenCalledWith(expect.objectContaining({ type: 'errorToast' }));
  jest.mocked(showToast).mockClear();
  mockPages = closePages;
  expect(await outcomeOf(screen.current.signIn)).toBe('error');
  expect(showToast).not.toHaveBeenCalled();
});
