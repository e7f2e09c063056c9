import { waitFor } from '@testing-library/react-native';
import { orderApiCart } from 'client-core';
import { CustomStore } from '#/shell/store/store';
import { useCheckoutModal } from '../useCheckoutModal';
import { useTipByHand } from './useTipByHand';
import { fillCart } from '../../../../tests/support/fillCart';
import { runInMenu } from '../../../../tests/support/runInMenu';
import { shopAsGuest } from '../../../../tests/support/shopAsGuest';

const { dispatch, getState } = CustomStore;
const { createCustomerCart, updateTip } = orderApiCart.endpoints;
const shop = shopAsGuest();

test('a tip that is saved after the customer chose to tip in person is removed again', async () => {
  const { total } = await fillCart(shop.services);
  void dispatch(updateTip.initiate(300));
  const tips = () => shop.services.requests('PUT /carts/tip').map(({ body }) => body);
  await waitFor(() => expect(tips()).toHaveLength(1));
  shop.services.fail('PUT /carts/tip', {}, 1);
  runInMenu(() => useTipByHand(true));
  await waitFor(() => expect(getState().order.cart?.total).toBe(total), { timeout: 5_000 });
  expect(tips()).toMatchObject([{ amount: 300 }, { amount: 0 }, { amount: 0 }]);
});

test('a tip is taken out of a scheduled order if those are only tipped in person', async () => {
  await fillCart(shop.services);
  const storeNumber = getState().order.store?.storeId ?? '';
  const requestedTime = new Date(Date.now() + 86_400_000).toISOString();
  await dispatch(createCustomerCart.initiate({ storeNumber, occasion: 'CARRYOUT', requestedTime }));
  await dispatch(updateTip.initiate(300));
  expect(getState().order.cart?.tip).toBe(300);
  // Without the feature flags, tips for scheduled orders can't be paid online.
  runInMenu(useCheckoutModal);
  await waitFor(() => expect(getState().order.cart?.tip).toBe(0));
});
