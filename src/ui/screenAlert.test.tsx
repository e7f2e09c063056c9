/*
 * Checks which alerts survive when another menu screen opens. Each case shows its alert through
 * the one mounted `CustomAlert`, changes the params of the current screen, and then opens the
 * deals screen, which must close the pizza warning but leave the news of a doubtful order.
 */
import { act, screen } from '@testing-library/react-native';
import { tellOfDoubt } from '#/features/checkout/unanswered-order/doubtAlerts';
import { showGlutenFreeWarningAlert } from '#/features/pizza-builder/showGlutenFreeWarningAlert';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { testIds } from '#/foundation/texts/testIds';
import { navigationRef, openScreen } from '#/navigation/navigationRef';
import { CustomAlert } from './CustomAlert';
import { customAlertRef } from './customAlert';
import { showInMenu } from '../../tests/support/runInMenu';

test.each([
  ['a warning about a pizza closes', () => showGlutenFreeWarningAlert(), false],
  ['the news that an order is in doubt stays open', tellOfDoubt, true],
])('%s when a link opens another screen', (_what, show, stays) => {
  Object.assign(window, { addEventListener: () => {}, removeEventListener: () => {} });
  showInMenu(<CustomAlert ref={customAlertRef} />, [{ name: ScreenNames.PizzaBuilder }]);
  act(show);
  // New params alone don't count as another screen, so both alerts must still be up before the
  // real move.
  act(() => navigationRef.setParams({ itemId: 'other' }));
  expect(screen.getByTestId(testIds.customAlert.container)).toBeOnTheScreen();
  act(() => openScreen(Navigators.MenuNavigator, ScreenNames.DealsScreen));
  expect(screen.queryByTestId(testIds.customAlert.container) !== null).toBe(stays);
});
