/*
 * Checks that a tip whose request got no answer is read back from the service once the connection
 * works again.
 */
import { waitFor } from '@testing-library/react-native';
import { orderApiCart } from 'client-core';
import { CustomStore } from '#/shell/store/store';
import { fillCart } from '../../../tests/support/fillCart';
import { shopAsGuest } from '../../../tests/support/shopAsGuest';

const { dispatch, getState } = CustomStore;
const shop = shopAsGuest();

test('a change with an unknown result is shown as soon as the service can be reached again', async () => {
  const { services } = shop;
  await fillCart(services);
  services.loseAnswer('PUT /carts/tip', 1);
  services.dropConnection('GET /carts');
  const { error } = await dispatch(orderApiCart.endpoints.updateTip.initiate(300));
  expect(error).toBeDefined();
  expect(getState().order.cart?.tip).toBe(0);
  services.recover();
  // The listener pauses for 2,000 ms before its first read, longer than the one second that
  // waitFor allows by default.
  await waitFor(() => expect(getState().order.cart?.tip).toBe(300), { timeout: 5000 });
});
