import { act } from '@testing-library/react-native';
import { BackHandler, DeviceEventEmitter } from 'react-native';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { closeScreensBelow } from './closeScreensBelow';
import { openScreen } from './navigationRef';
import { openScreens, runInMenu } from '../../tests/support/runInMenu';

test('the back button has no screen to return to afterwards', () => {
  const leaveApp = jest.spyOn(BackHandler, 'exitApp').mockImplementation();
  const pressBack = () => act(() => void DeviceEventEmitter.emit('hardwareBackPress'));
  runInMenu(() => undefined, [{ name: ScreenNames.Menu }, { name: ScreenNames.CheckoutScreen }]);
  act(() => openScreen(Navigators.LandingNavigator, ScreenNames.Home));
  act(() => openScreen(Navigators.LandingNavigator, ScreenNames.SignIn));
  pressBack();
  expect(leaveApp).not.toHaveBeenCalled();

  act(closeScreensBelow);
  expect(openScreens().names).toEqual([ScreenNames.Home]);
  pressBack();
  expect(leaveApp).toHaveBeenCalled();
});
