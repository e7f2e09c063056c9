import { waitFor } from '@testing-library/react-native';
import { orderApiCart } from 'client-core';
import { CustomStore } from '#/shell/store/store';
import { useTipByHand } from './useTipByHand';
import { fillCart } from '../../../../tests/support/fillCart';
import { runInMenu } from '../../../../tests/support/runInMenu';
import { shopAsGuest } from '../../../../tests/support/shopAsGuest';

const shop = shopAsGuest();

test('a tip that is saved after the customer chose to tip in person is removed again', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { total } = await fillCart(shop.services);
  void CustomStore.dispatch(orderApiCart.endpoints.updateTip.initiate(300));
  const tips = () => shop.services.requests('PUT /carts/tip').map(({ body }) => body);
  await waitFor(() => expect(tips()).toHaveLength(1));
  shop.services.fail('PUT /carts/tip', {}, 1);
  runInMenu(() => useTipByHand(true));
  await waitFor(() => expect(CustomStore.getState().order.cart?.total).toBe(total), { timeout: 5_000 });
  expect(tips()).toMatchObject([{ amount: 300 }, { amount: 0 }, { amount: 0 }]);
});
