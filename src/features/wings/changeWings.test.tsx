/*
 * Checks how the wings of an existing cart line are changed, from the press on a choice to the
 * cart that results. Setup orders wings with a dip through the shop services and then loads that
 * cart into the store. Two tests open the builder on top of the cart and submit, one along the
 * update path and one along the path that adds first and deletes afterwards. The last test runs
 * the actions hook without the screen and looks only at the dips in the store.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import {
  type CartItem,
  type MenuModifier,
  type MenuProduct,
  orderApiCart,
  WingBuilderActions,
} from 'client-core';
import { ScreenNames } from '#/foundation/settings/screenNames';
import { showToast } from '#/platform/toast';
import { CustomStore } from '#/shell/store/store';
import { useWingsBuilderActions } from './useWingsBuilderActions';
import { WingBuilderScreen } from './WingsBuilderScreen';
import { callServices, changeCart } from '../../../tests/stand-in/callServices';
import { fillCart } from '../../../tests/support/fillCart';
import { openScreens, runInMenu, showInMenu } from '../../../tests/support/runInMenu';
import { shopAsGuest } from '../../../tests/support/shopAsGuest';

// Jest hoists this call above the imports, so the builder gets the mocked `showToast`, whose calls
// `toasts` reads.
jest.mock('#/platform/toast', () => ({ showToast: jest.fn(), hideToast: jest.fn(), hideError: jest.fn() }));

const { CartScreen, WingsScreen } = ScreenNames;
const { dispatch, getState } = CustomStore;
const shop = shopAsGuest();

/** A line with a dip from an earlier run of the app. */
let line: CartItem;

beforeEach(async () => {
  await fillCart(shop.services, 0);
  const configuredProduct = {
    productCode: 'CLSS010WS|BASE515BO',
    variantCode: 'variant_CLSS010_515BO_SIZE4608P_PROD137BM',
    selectedModifiers: [
      {
        modifierCode: 'CLSS010WS|TOPP938RN',
        modifierWeightCode: 'NONE',
        slotCode: 'slot_ardelo_extra_dip_sauce',
      },
    ],
  };
  const call = callServices(shop.services, getState().customer.authToken);
  await changeCart(call, 'POST', '/items', { products: [{ configuredProduct, quantity: 1 }] });
  const { getCart } = orderApiCart.endpoints;
  // The item was posted straight to the services, so the store doesn't know of it yet.
  // `forceRefetch` passes over a cached cart, and `subscribe: false` leaves no subscription
  // behind.
  const cart = await dispatch(getCart.initiate(undefined, { forceRefetch: true, subscribe: false })).unwrap();
  const [wings] = cart.items;
  if (!wings) throw new Error('The cart has no wings.');
  line = wings;
});

/**
 * The submit button exists only once the outcome is `ready`, so waiting for it means that the
 * builder holds the line before a choice is pressed.
 */
async function change(choice: string) {
  showInMenu(<WingBuilderScreen />, [
    { name: CartScreen },
    { name: WingsScreen, params: { cartItem: line } },
  ]);
  await screen.findByTestId('WingBuilderAddToCartButton');
  await act(async () => fireEvent.press(screen.getByLabelText(choice)));
  await press();
}

/**
 * `busy: false` makes the query throw while the button is loading. Wrapped in `waitFor`, the press
 * is therefore tried again until the button is free.
 */
const press = () =>
  act(async () => fireEvent.press(screen.getByRole('button', { name: 'Add Wings to Cart', busy: false })));
const lines = () => getState().order.cart?.items ?? [];
const toasts = () => jest.mocked(showToast).mock.calls.map(([{ text1 }]) => text1);

test('changing the sauce updates the line and keeps its dips', async () => {
  await change('Hot Buffalo');
  await waitFor(() => expect(openScreens().names).toEqual([CartScreen]));
  // The same id and price show that the line was updated in place, not replaced.
  expect(lines()).toMatchObject([{ cartItemId: line.cartItemId, price: line.price }]);
  expect(JSON.stringify(lines())).toMatch(/Hot Buffalo.*Ardelo Ranch/);
});

test('another style is added before the old wings are removed', async () => {
  // Only the first add fails, so the old line must be untouched and the builder still open for the
  // second press.
  shop.services.fail('POST /carts/items', {}, 1);
  await change('Traditional Wings');
  await waitFor(() => expect(toasts()).toEqual(['Wings not added to cart']));
  expect(lines()).toEqual([line]);
  expect(openScreens().names).toEqual([CartScreen, WingsScreen]);

  // Now the add works but the delete doesn't. Both lines stay, and the screen closes because the
  // new wings were accepted.
  shop.services.dropConnection('DELETE /carts/items', 1);
  await waitFor(press);
  await waitFor(() => expect(openScreens().names).toEqual([CartScreen]));
  expect(lines().map(({ name }) => name)).toEqual(['Boneless Wings', 'Traditional Wings']);
  expect(toasts()).toContain('Your former wings are still in the cart');
});

test('dips that another style does not include are removed', () => {
  const { current } = runInMenu(useWingsBuilderActions);
  const [ranch, honey] = [{ id: 'ranch' }, { id: 'honey' }] as MenuModifier[];
  const dips = () => getState().wingBuilder.selectedDips.map(({ id }) => id);
  for (const dip of [ranch, honey]) if (dip) dispatch(WingBuilderActions.addDip(dip));
  expect(dips()).toEqual(['ranch', 'honey']);
  // The new style offers only honey, so ranch has to go. Neither dip has `options`, which is why
  // both count as dips of the style.
  act(() => current.handleSetWings({ id: 'other', options: [{ modifiers: [honey] }] } as MenuProduct));
  expect(dips()).toEqual(['honey']);
});
