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

test('a link is not followed again when the app restarts its script', async () => {
  jest.spyOn(links, 'getStartLink').mockResolvedValue('brevaro://deals?promo=FIVE');
  CustomStore.dispatch(setColdStart(false));
  const restart = async () => {
    await rememberFollowedLink();
    CustomStore.dispatch(setColdStart(true));
    CustomStore.dispatch(setDeferedDeepLink(undefined));
    await linkingConfig.getInitialURL();
    return CustomStore.getState().appState.deferedDeepLink;
  };
  // The choice of a store may still hold it up.
  CustomStore.dispatch(setDeferedDeepLink('brevaro://deals'));
  expect(await restart()).toBe('brevaro://deals?promo=FIVE');

  CustomStore.dispatch(setColdStart(false));
  CustomStore.dispatch(setDeferedDeepLink(undefined));
  expect(await restart()).toBeUndefined();
  // Opening the same link again later must work.
  await linkingConfig.getInitialURL();
  expect(CustomStore.getState().appState.deferedDeepLink).toBe('brevaro://deals?promo=FIVE');
});
