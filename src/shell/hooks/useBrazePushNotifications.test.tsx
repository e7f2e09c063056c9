import { renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { send } from '#/platform/browser/recorded';
import { setColdStart, setDeferedDeepLink } from '#/state/appStateSlice';
import { useBrazePushNotifications } from './useBrazePushNotifications';
import { CustomStore } from '../store/store';

test.each([
  ['while the menu loads', true, 'active', 'brevaro://menu'],
  ['after the menu has loaded', false, 'active', undefined],
  ['in the background', true, 'background', undefined],
] as const)("a notification's link %s", (_name, coldStart, appState, held) => {
  CustomStore.dispatch(setColdStart(coldStart));
  CustomStore.dispatch(setDeferedDeepLink());
  AppState.currentState = appState;
  renderHook(() => useBrazePushNotifications());

  send('marketing.pushEvent', { url: 'brevaro://menu' });
  send('marketing.pushEvent', {});
  expect(CustomStore.getState().appState.deferedDeepLink).toBe(held);
});
