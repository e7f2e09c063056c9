import { act } from '@testing-library/react-native';
import { menuApiHub, type MenuProduct, OrderActions, orderApiCart } from 'client-core';
import { useAddItemToCart } from '#/features/builder-parts/useAddItemToCart';
import { ScreenNames } from '#/foundation/settings/screenNames';
import { showToast } from '#/platform/toast';
import { CustomStore } from '#/shell/store/store';
import { useUpdateCartItem } from './useUpdateCartItem';
import { fillCart } from '../../../../tests/support/fillCart';
import { openScreens, runInMenu } from '../../../../tests/support/runInMenu';
import { shopAsGuest } from '../../../../tests/support/shopAsGuest';

jest.mock('#/platform/toast', () => ({ showToast: jest.fn(), hideError: jest.fn() }));

const { dispatch, getState } = CustomStore;
const { getCart } = orderApiCart.endpoints;
const shop = shopAsGuest();

beforeEach(async () => {
  await fillCart(shop.services);
  shop.services.forgetRequests();
});

const lines = () => getState().order.cart?.items ?? [];
function lineAt(index: number) {
  const line = lines()[index];
  if (!line) throw new Error(`The cart has no line ${index}.`);
  return line;
}
const useCartLines = () => ({ ...useAddItemToCart(), ...useUpdateCartItem() });

/** A product with sizes, with the given one selected. */
async function sides(size: number): Promise<MenuProduct> {
  const request = { storeNumber: getState().order.store?.storeId ?? '', occasion: 'CARRYOUT' };
  const menu = await dispatch(
    menuApiHub.endpoints.getMenuHub.initiate(request, { subscribe: false }),
  ).unwrap();
  const product = menu.categories
    .flatMap(({ products }) => products)
    .find(({ options }) => options[0]?.modifiers[1]?.variantCode);
  const option = product?.options[0]?.modifiers[size];
  if (!product || !option) throw new Error('No product has sizes.');
  return { ...product, selectedOptions: [option] };
}

test('a product is added with its options, then changed and increased in the cart', async () => {
  const { current } = runInMenu(useCartLines);
  const onSuccess = jest.fn();
  const [first, second] = [await sides(0), await sides(1)];
  await act(() => current.handleAddItemToCart({ item: second, quantity: 2, onSuccess }));
  const added = lineAt(1);
  expect(added).toMatchObject({ quantity: 2, variantCode: second.selectedOptions[0]?.variantCode });
  expect(onSuccess.mock.calls).toEqual([[added]]);

  const { cartItemId } = added;
  await act(() => current.handleUpdateCart({ item: first, quantity: 1, cartItemId }));
  const changed = lineAt(1);
  const { variantCode } = first.selectedOptions[0] ?? {};
  expect(changed).toMatchObject({ cartItemId, quantity: 1, variantCode });

  const pizza = lineAt(0);
  await act(() => current.handleUpdateCart2({ item: { ...pizza, quantity: 3 } }));
  expect(lines()).toEqual([{ ...pizza, quantity: 3, price: pizza.price * 3 }, changed]);
});

test('an error is shown when the service refuses a change, and the cart stays the same', async () => {
  shop.services.fail('POST /carts/items');
  shop.services.fail('PUT /carts/items');
  const { current } = runInMenu(useCartLines);
  const before = lines();
  const item = await sides(0);
  const onError = jest.fn();
  await act(() => current.handleAddItemToCart({ item, quantity: 1, onError }));
  await act(() => current.handleUpdateCart({ item, quantity: 1, cartItemId: 'x', onError }));
  expect(jest.mocked(showToast).mock.calls.map(([{ text1 }]) => text1)).toEqual([
    'Could not add item to cart',
    'Could not update item in cart',
  ]);
  expect(onError.mock.calls).toEqual([[expect.objectContaining({ status: 500 })], []]);
  expect(lines()).toEqual(before);
  shop.services.recover();
});

/** Deletes the service's cart, and waits until the customer is told. */
async function expire(request: () => Promise<unknown>) {
  shop.services.expireCarts();
  await act(async () => {
    await request();
    while (!shop.alert || getState().appState.deepLinkLoading) {
      await new Promise((resolve) => setTimeout(resolve, 5));
    }
  });
}

test('an expired cart is replaced by a new one at the same store', async () => {
  const { current } = runInMenu(useCartLines);
  const { store } = getState().order;
  const item = await sides(0);
  await expire(() => current.handleAddItemToCart({ item, quantity: 1 }));
  expect(showToast).not.toHaveBeenCalled();
  expect(shop.services.requests('POST /carts')[0]?.body).toMatchObject({
    storeNumber: store?.storeId,
    occasion: 'CARRYOUT',
  });
  expect(lines()).toEqual([]);
  expect(shop.alert).toMatchObject({ title: 'Your cart has expired' });
  act(() => shop.alert?.onRedButtonPress?.());
  expect(openScreens().names).toEqual([ScreenNames.Menu]);
});

test('an expired delivery keeps its address and time, and is only replaced once', async () => {
  runInMenu(useCartLines);
  const { createCustomerCart } = orderApiCart.endpoints;
  const address1 = '2401 Dallas Parkway';
  const later = new Date(Date.now() + 86_400_000).toISOString();
  const wanted = { storeNumber: getState().order.store?.storeId ?? '', occasion: 'DELIVERY' } as const;
  const deliveryAddress = { address1, city: 'Plano', state: 'TX', postalCode: '75093' };
  const request = { ...wanted, deliveryAddress, requestedTime: later };
  await dispatch(createCustomerCart.initiate(request, { track: false })).unwrap();
  shop.services.forgetRequests();

  const { updateTip } = orderApiCart.endpoints;
  await expire(() =>
    Promise.all([
      dispatch(getCart.initiate(undefined, { forceRefetch: true, subscribe: false })),
      dispatch(updateTip.initiate(100, { track: false })),
    ]),
  );
  expect(shop.services.requests('POST /carts').map(({ body }) => body)).toEqual([
    { ...wanted, deliveryAddress: expect.objectContaining({ address1 }), requestedTime: later },
  ]);
});

test.each([
  ['the store is not known', () => dispatch(OrderActions.setStore(undefined as never)), 0],
  [
    'the service makes none',
    () => shop.services.fail('POST /carts', { status: 400, message: 'CART IS NOT LOCALIZED' }),
    1,
  ],
])(
  'without a new cart, because %s, the customer chooses a store again',
  async (_reason, prepare, requests) => {
    runInMenu(useCartLines);
    prepare();
    await expire(() => dispatch(getCart.initiate(undefined, { forceRefetch: true, subscribe: false })));
    expect(shop.services.requests('POST /carts')).toHaveLength(requests);
    act(() => shop.alert?.onRedButtonPress?.());
    expect(openScreens().names).toEqual([ScreenNames.Home]);
    shop.services.recover();
  },
);
