/*
 * Checks that a customer who signs out during a cart write gets no toast about it. Each row starts
 * one write through the builders' hooks, waits until its request is out, and signs out before the
 * answer is released. The write has to return false in all six cases.
 */
import { logout } from 'client-core';
import { useDealBuilderActions } from '#/features/deals/useDealBuilderActions';
import { useWingsBuilderActions } from '#/features/wings/useWingsBuilderActions';
import { showToast } from '#/platform/toast';
import { usePizzaBuilderActions } from './usePizzaBuilderActions';
import { fillCart } from '../../../tests/support/fillCart';
import { runInMenu } from '../../../tests/support/runInMenu';
import { shopAsGuest } from '../../../tests/support/shopAsGuest';

jest.mock('#/platform/toast', () => ({ showToast: jest.fn(), hideError: jest.fn() }));

const shop = shopAsGuest();
const useBuilders = () => ({
  ...useDealBuilderActions(),
  ...usePizzaBuilderActions(),
  ...useWingsBuilderActions(),
});
type Builders = ReturnType<typeof useBuilders>;
const cartItemId = 'line';

test.each<[string, 'POST' | 'PUT', (builders: Builders) => Promise<boolean>]>([
  ['a pizza is being added', 'POST', (builders) => builders.addPizzaToCartFunction()],
  ['wings are being added', 'POST', (builders) => builders.handleAddWingsToCart()],
  ['a deal is being added', 'POST', (builders) => builders.handleAddDealToCart()],
  ['a pizza is being changed', 'PUT', (builders) => builders.updatePizza({ cartItemId })],
  ['wings are being changed', 'PUT', (builders) => builders.handleUpdateWingsInCart(cartItemId)],
  ['a deal is being changed', 'PUT', (builders) => builders.handleUpdateDeal({ cartItemId })],
])('who signs out while %s hears nothing of it', async (_what, method, write) => {
  jest.spyOn(console, 'warn').mockImplementation();
  await fillCart(shop.services, 0);
  // The wait below counts requests, so those from filling the cart must not be among them.
  shop.services.forgetRequests();
  const answer = shop.services.holdAnswer(`${method} /carts/items`);
  const written = write(runInMenu(useBuilders).current);
  // Signing out before the request is sent would test a different case, so this looks for it every
  // 10 ms.
  while (shop.services.requests(`${method} /carts/items`).length === 0) {
    await new Promise((resolve) => setTimeout(resolve, 10));
  }
  logout();
  // This is awaited before `answer()` is called, so signing out alone has to settle the write.
  expect(await written).toBe(false);
  answer();
  expect(showToast).not.toHaveBeenCalled();
});
