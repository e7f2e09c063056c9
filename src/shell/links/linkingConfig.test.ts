import * as links from '#/platform/links';
import { setColdStart, setDeferedDeepLink } from '#/state/appStateSlice';
import { linkingConfig, rememberFollowedLink } from './linkingConfig';
import { CustomStore } from '../store/store';

test.each([undefined, 'brevaro://wings'])(
  'the link that starts the app waits for the menu, also after that of a notification: %s',
  async (held) => {
    CustomStore.dispatch(setDeferedDeepLink(held));
    jest.spyOn(links, 'getStartLink').mockResolvedValue('brevaro://deals');
    expect(await linkingConfig.getInitialURL()).toBeUndefined();
    expect(CustomStore.getState().appState.deferedDeepLink).toBe('brevaro://deals');
  },
);

test('a link that was followed is not followed again when the app starts its script anew', async () => {
  jest.spyOn(links, 'getStartLink').mockResolvedValue('brevaro://deals?promo=FIVE');
  CustomStore.dispatch(setColdStart(false));
  await rememberFollowedLink();
  CustomStore.dispatch(setColdStart(true));
  CustomStore.dispatch(setDeferedDeepLink(undefined));
  await linkingConfig.getInitialURL();
  expect(CustomStore.getState().appState.deferedDeepLink).toBeUndefined();
  // A later start by the same link is a new wish.
  await linkingConfig.getInitialURL();
  expect(CustomStore.getState().appState.deferedDeepLink).toBe('brevaro://deals?promo=FIVE');
});
