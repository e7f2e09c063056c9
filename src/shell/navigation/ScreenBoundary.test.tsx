import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Cart, CustomerActions, OrderActions } from 'client-core';
import { Text } from 'react-native';
import { ScreenNames } from '#/foundation/settings/screenNames';
import { FloatingBoundary, inBoundary } from './ScreenBoundary';
import { openScreens, showInMenu } from '../../../tests/support/runInMenu';
import { CustomStore } from '../store/store';

let isBroken = true;
function Fragile() {
  if (isBroken) throw new Error('An odd reply');
  return <Text>Whole</Text>;
}

const { dispatch } = CustomStore;
const cart: Cart = { type: 'KORVU', items: [], subtotal: 0, total: 0, fees: [], tax: [] };

beforeEach(() => {
  isBroken = true;
  jest.spyOn(console, 'error').mockImplementation();
  dispatch(CustomerActions.setAuthToken({ authToken: 'token', tokenType: 'korvu' }));
  dispatch(OrderActions.setCart(cart));
});

test('a screen that fails to render offers a way back, and is shown again once it works', () => {
  const route = { name: ScreenNames.CartScreen };
  const screens = [{ name: ScreenNames.Menu }, { name: ScreenNames.CartScreen }];
  showInMenu(inBoundary({ route, children: <Fragile /> }), screens);
  fireEvent.press(screen.getByTestId('CloseButton'));
  expect(openScreens().names).toEqual([ScreenNames.Menu]);
  screen.unmount();

  showInMenu(inBoundary({ route: { name: ScreenNames.Menu }, children: <Fragile /> }));
  fireEvent.press(screen.getByText('Try Again'));
  screen.getByText('Oops...');
  isBroken = false;
  fireEvent.press(screen.getByText('Try Again'));
  screen.getByText('Whole');
});

test('a floating component that fails to render is hidden until the cart has changed', () => {
  showInMenu(
    <FloatingBoundary name="CartButton">
      <Fragile />
    </FloatingBoundary>,
  );
  isBroken = false;
  expect(screen.queryByText('Whole')).toBeNull();
  act(() => void dispatch(OrderActions.setCart({ ...cart })));
  screen.getByText('Whole');
});
