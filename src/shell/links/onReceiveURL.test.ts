import { beginSession } from 'client-core';
import { CustomStore } from '#/shell/store/store';
import { onReceiveURL } from './onReceiveURL';

test('an attribution link waits for a session, and is opened at once when there is one', async () => {
  const { dispatch, getState } = CustomStore;
  const open = jest.fn();
  const link = 'brevaro://x?af_deeplink=true&deep_link_value=deals';

  await onReceiveURL(link, open);
  expect(open).not.toHaveBeenCalled();
  expect(getState().appState.deferedDeepLink).toBe('brevaro://deals');

  beginSession(dispatch, { authToken: 'token', tokenType: 'korvu', isGuest: true });
  await onReceiveURL(link, open);
  expect(open).toHaveBeenCalledWith('brevaro://deals');
});
