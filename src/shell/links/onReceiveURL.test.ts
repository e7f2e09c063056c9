import { beginSession } from 'client-core';
import { setColdStart, setDeepLinkLoading } from '#/state/appStateSlice';
import { onReceiveURL } from './onReceiveURL';
import { openNearestStore } from '../../../tests/stand-in/openNearestStore';
import type { Services } from '../../../tests/stand-in/startServices';
import { serveGuest } from '../../../tests/support/serveGuest';
import { CustomStore } from '../store/store';

const { dispatch, getState } = CustomStore;
const becomeGuest = () => beginSession(dispatch, { authToken: 'token', tokenType: 'korvu', isGuest: true });

test('an attribution link waits for a session, and opens immediately if there is one', async () => {
  const open = jest.fn();
  const link = 'brevaro://x?af_deeplink=true&deep_link_value=rewards';

  await onReceiveURL(link, open);
  expect(open).not.toHaveBeenCalled();
  expect(getState().appState.deferedDeepLink).toBe('brevaro://rewards');

  becomeGuest();
  await onReceiveURL(link, open);
  expect(open).toHaveBeenCalledWith('brevaro://rewards');
});

test.each(['brevaro://menu', 'brevaro://pizzas/any', 'brevaro://promo/SAVE20'])(
  '%s leads who has no order to the choice of a store, and is held for its menu',
  async (link) => {
    becomeGuest();
    dispatch(setColdStart(false));
    const open = jest.fn();
    await onReceiveURL(link, open);
    expect(open.mock.calls).toEqual([['brevaro://landing/home']]);
    expect(getState().appState.deferedDeepLink).toBe(link);
  },
);

test.each(['brevaro://', 'brevaro://?utm_source=mail', 'brevaro://x?af_deeplink=true&deep_link_value='])(
  '%s names no screen and leaves the app as it is',
  async (link) => {
    becomeGuest();
    dispatch(setColdStart(false));
    dispatch(setDeepLinkLoading(true));
    const open = jest.fn();
    await onReceiveURL(link, open);
    expect(open).not.toHaveBeenCalled();
    expect(getState().appState.deepLinkLoading).toBe(false);
  },
);

describe('with an order', () => {
  let services: Services;
  beforeAll(async () => {
    services = await serveGuest();
    await openNearestStore(CustomStore);
  });
  afterAll(() => services.close());

  test('a product that is still being checked does not open over the screen of a later link', async () => {
    dispatch(setColdStart(false));
    const open = jest.fn();
    const first = onReceiveURL('brevaro://pizzas/CLSS001P|PROD129S', open);
    expect(getState().appState.deepLinkLoading).toBe(true);
    await onReceiveURL('brevaro://deals', open);
    await first;
    expect(open.mock.calls).toEqual([['brevaro://deals']]);
  });
});
