/*
 * Drives the cart button with a fake clock through one line, two lines and an empty cart, to check
 * which numbers it shows during and after its animation.
 */
import { act, screen } from '@testing-library/react-native';
import { type Cart, type CartItem, OrderActions } from 'client-core';
import { CustomStore } from '#/shell/store/store';
import { setShowCartButton } from '#/state/appStateSlice';
import { CartButton } from './CartButton';
import { showInMenu } from '../../../../tests/support/runInMenu';

const line: CartItem = {
  cartItemId: '1',
  id: '1',
  name: 'Pizza',
  price: 1000,
  quantity: 2,
  type: 'PIZZA',
  isLineup: false,
};
/**
 * The subtotal is 1000 cents for each line and ignores quantities, so two lines make $20.00.
 */
const cartOf = (...items: CartItem[]): Cart => ({
  type: 'KORVU',
  items,
  subtotal: 1000 * items.length,
  total: 0,
  fees: [],
  tax: [],
});
const put = (cart: Cart) => act(() => void CustomStore.dispatch(OrderActions.setCart(cart)));
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('the button shows the new number of items after it has shrunk', () => {
  jest.useFakeTimers();
  CustomStore.dispatch(OrderActions.setCart(cartOf(line)));
  CustomStore.dispatch(setShowCartButton(true));
  showInMenu(<CartButton />);
  pass(600);
  screen.getByText('$10.00');

  put(cartOf(line, { ...line, cartItemId: '2', quantity: 1 }));
  // The button shrinks for 300 ms, so after 250 ms it still shows the old subtotal.
  pass(250);
  screen.getByText('$10.00');
  pass(600);
  screen.getByText('$20.00');
  // The quantities 2 and 1 make 3 items, while the label below counts the 2 lines.
  screen.getByText('3');
  screen.getByLabelText('Checkout, 2 items, link');

  put(cartOf());
  pass(600);
  screen.getByText('$0.00');
  jest.useRealTimers();
});
