import { act, waitFor } from '@testing-library/react-native';
import { logout } from 'client-core';
import { showToast } from '#/platform/toast';
import { CustomStore } from '#/shell/store/store';
import { useGiftCardBalance } from './useGiftCardBalance';
import { fillCart } from '../../../../tests/support/fillCart';
import { runInMenu } from '../../../../tests/support/runInMenu';
import { shopAsGuest } from '../../../../tests/support/shopAsGuest';

jest.mock('#/platform/toast', () => ({ showToast: jest.fn() }));

const shop = shopAsGuest();

test('a gift card is removed when the order gets too expensive for it', async () => {
  await fillCart(shop.services);
  const giftCard = runInMenu(useGiftCardBalance);
  const balance = () => CustomStore.getState().checkoutState.giftCard.balance;
  act(() => giftCard.current.checkBvGiftCardBalance({ number: '111122223333', pin: '1234' }));
  await waitFor(() => expect(balance()).toBe(5000));

  await act(() => fillCart(shop.services, 3));
  expect(balance()).toBe(0);
  expect(giftCard.current.giftCardFormWarning?.title).toBe('INSUFFICIENT FUNDS');
});

test('who signs out while their gift card is being checked hears nothing of it', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await fillCart(shop.services);
  const giftCard = runInMenu(useGiftCardBalance);
  shop.services.slowDown('*', 300);
  act(() => giftCard.current.checkBvGiftCardBalance({ number: '111122223333', pin: '1234' }));
  expect(giftCard.current.checkBvGiftCardBalanceLoading).toBe(true);
  act(logout);
  await waitFor(() => expect(giftCard.current.checkBvGiftCardBalanceLoading).toBe(false));
  shop.services.recover();
  expect(showToast).not.toHaveBeenCalled();
});
