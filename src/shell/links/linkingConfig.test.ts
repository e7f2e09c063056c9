import * as links from '#/platform/links';
import { CustomStore } from '#/shell/store/store';
import { setDeferedDeepLink } from '#/state/appStateSlice';
import { linkingConfig } from './linkingConfig';

test.each([undefined, 'brevaro://wings'])(
  'the link that starts the app waits for the menu, also after that of a notification: %s',
  async (held) => {
    CustomStore.dispatch(setDeferedDeepLink(held));
    jest.spyOn(links, 'getStartLink').mockResolvedValue('brevaro://deals');
    expect(await linkingConfig.getInitialURL()).toBeUndefined();
    expect(CustomStore.getState().appState.deferedDeepLink).toBe('brevaro://deals');
  },
);
