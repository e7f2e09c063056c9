import { act } from '@testing-library/react-native';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { navigationRef, openScreen } from './navigationRef';
import { useScreenExit } from './useScreenExit';
import { runInMenu } from '../../tests/support/runInMenu';

const { CartScreen, DealsScreen, Menu } = ScreenNames;
const open = (screen: typeof CartScreen | typeof Menu) => () => openScreen(Navigators.MenuNavigator, screen);

test.each([
  ['goes back', [() => navigationRef.goBack()]],
  ['follows a link to the screen below', [open(Menu)]],
  ['does so from a screen that lies over it', [open(CartScreen), open(Menu)]],
])('the callback runs once when the customer %s', (_way, steps) => {
  const onExit = jest.fn();
  runInMenu(() => useScreenExit({ onExit }), [{ name: Menu }, { name: DealsScreen }]);
  for (const step of steps) {
    expect(onExit).not.toHaveBeenCalled();
    act(step);
  }
  expect(onExit).toHaveBeenCalledTimes(1);
});
