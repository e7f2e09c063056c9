/*
 * Runs the hook against the real store with the update functions faked, and compares the order in
 * which they are called. App states are sent by hand through the captured listener. Each test puts
 * one obstacle in the way, such as an open screen, a busy flag or a running request, and checks
 * whether the restart still happens.
 */
import { act, renderHook } from '@testing-library/react-native';
import axios from 'axios';
import { korvuApiAuth } from 'client-core';
import { AppState, type AppStateStatus } from 'react-native';
import { setIsPlacingOrder } from '#/features/checkout/checkoutStateSlice';
import { ScreenNames } from '#/foundation/settings/screenNames';
import { navigationRef } from '#/navigation/navigationRef';
import { recorded } from '#/platform/browser/recorded';
import * as updates from '#/platform/updates';
import { setDeepLinkLoading, setIsActionSheetVisible } from '#/state/appStateSlice';
import { useAppUpdates } from './useAppUpdates';
import { CustomStore } from '../store/store';

/** The update functions that the app has called, in order. */
let steps: string[];
/**
 * Sends an app state to the hook and waits for what follows. It is set when the hook subscribes,
 * so call it only after `start`.
 */
let comeTo: (state: AppStateStatus) => Promise<void>;

beforeEach(() => {
  steps = [];
  // The hook begins in the foreground, so mounting it is enough to start the first update.
  AppState.currentState = 'active';
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    comeTo = (state) => act(async () => listener(state));
    return { remove: () => undefined } as ReturnType<typeof AppState.addEventListener>;
  });
  for (const step of ['checkForUpdate', 'downloadUpdate', 'reloadApp'] as const) {
    jest.spyOn(updates, step).mockImplementation(async () => {
      steps.push(step);
      // Only the check has an answer that matters: true means that there is something to download.
      return step === 'checkForUpdate';
    });
  }
});
afterEach(() => {
  // Without a navigator the route's name is undefined, which counts as a place to restart.
  navigationRef.current = null;
  jest.restoreAllMocks();
});

async function start() {
  renderHook(() => useAppUpdates());
  // Lets the promises begun by mounting settle before the test looks at the steps.
  await act(async () => {});
}

test('an update is downloaded and installed when the app comes to the foreground', async () => {
  await start();
  expect(steps).toEqual(['checkForUpdate', 'downloadUpdate', 'reloadApp']);
  await comeTo('inactive');
  await comeTo('background');
  // Leaving the foreground adds nothing to the three steps of the start.
  expect(steps).toHaveLength(3);
  await comeTo('active');
  expect(steps).toHaveLength(6);
});

test('an update that was downloaded earlier is installed immediately', async () => {
  // A waiting update skips both the check and the download.
  jest.spyOn(updates, 'useIsUpdateWaiting').mockReturnValue(true);
  await start();
  expect(steps).toEqual(['reloadApp']);
});

test.each([
  ['the menu', ScreenNames.Menu, ['reloadApp']],
  ['the checkout', ScreenNames.CheckoutScreen, []],
  ['a builder', ScreenNames.PizzaBuilder, []],
])('no update is installed while %s is open', async (_name, name, expected) => {
  jest.spyOn(updates, 'useIsUpdateWaiting').mockReturnValue(true);
  navigationRef.current = { getCurrentRoute: () => ({ key: name, name }) } as typeof navigationRef.current;
  await start();
  expect(steps).toEqual(expected);
});

test.each([
  ['a guest joins from the sheet of an order', setIsActionSheetVisible],
  ['a link is being followed', setDeepLinkLoading],
  ['an order is being placed', setIsPlacingOrder],
])('no update is installed while %s', async (_name, setBusy) => {
  jest.spyOn(updates, 'useIsUpdateWaiting').mockReturnValue(true);
  CustomStore.dispatch(setBusy(true));
  await start();
  expect(steps).toEqual([]);
  // Clearing the flag doesn't restart the app by itself; the next return to the foreground does.
  // It also keeps the shared store from blocking later tests.
  CustomStore.dispatch(setBusy(false));
  await comeTo('background');
  await comeTo('active');
  expect(steps).toEqual(['reloadApp']);
});

test('an update waits for running requests', async () => {
  jest.spyOn(updates, 'useIsUpdateWaiting').mockReturnValue(true);
  let answer = (_response: object) => {};
  // The request stays open until the test calls `answer`, so the sign-in counts as a running
  // write.
  axios.defaults.adapter = () => new Promise((resolve) => (answer = resolve as typeof answer));
  const signIn = CustomStore.dispatch(korvuApiAuth.endpoints.korvuGuestSignIn.initiate());
  await start();
  expect(steps).toEqual([]);
  answer({ status: 200, data: { access_token: 'new', refresh_token: 'next' }, headers: {}, config: {} });
  await act(async () => void (await signIn));
  // The restart needed no new foreground event: the first attempt was still waiting for the
  // request.
  expect(steps).toEqual(['reloadApp']);
});

test('a failed download is reported, and the app keeps running', async () => {
  // This replaces the fake that records its step, so the download is missing from the steps below.
  jest.spyOn(updates, 'downloadUpdate').mockRejectedValue(new Error('No connection'));
  await start();
  expect(steps).toEqual(['checkForUpdate']);
  // Just the span and the monitoring event carry this name; the other two reports of the error
  // don't.
  const told = recorded.filter(({ args }) => JSON.stringify(args).includes('otaUpdatingError'));
  expect(told.map(({ service }) => service).sort()).toEqual(['monitoring', 'realUserMonitoring']);
});
