import { act } from '@testing-library/react-native';
import { Key } from '#/foundation/settings/storageKeys';
import { storage } from '#/foundation/storage';
import { appStorage } from '#/platform/appStorage';
import { CustomStore } from '#/shell/store/store';
import appStateSelectors from '#/state/appStateSelectors';
import { setDeferedDeepLink, setStatusBarStyle } from '#/state/appStateSlice';
import { useAppSelector } from '#/state/storeHooks';
import { useAppsFlyerDefferedLink } from './useAppsFlyerDefferedLink';
import { runInMenu } from '../../../../tests/support/runInMenu';

test('a stored link is followed once, however often the menu renders', async () => {
  const { dispatch, getState, subscribe } = CustomStore;
  await storage.setData(Key.deferredDeepLink, 'deals');
  const read = appStorage.getItem;
  const pause = () => new Promise((resolve) => setTimeout(resolve, 20));
  jest.spyOn(appStorage, 'getItem').mockImplementation(async (key) => {
    const text = await read(key);
    await pause();
    return text;
  });
  const followed: string[] = [];
  subscribe(() => {
    const { deferedDeepLink } = getState().appState;
    if (!deferedDeepLink) return;
    followed.push(deferedDeepLink);
    dispatch(setDeferedDeepLink());
  });

  runInMenu(() => {
    useAppsFlyerDefferedLink();
    useAppSelector(appStateSelectors.statusBarColorSelector);
  });
  act(() => void dispatch(setStatusBarStyle('light')));
  await act(async () => {
    await pause();
    await pause();
    await pause();
  });
  expect(followed).toEqual(['brevaro://deals']);
});
