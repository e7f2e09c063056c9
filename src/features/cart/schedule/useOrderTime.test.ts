import { act } from '@testing-library/react-native';
import { logout } from 'client-core';
import { useOrderTime } from './useOrderTime';
import { fillCart } from '../../../../tests/support/fillCart';
import { runInMenu } from '../../../../tests/support/runInMenu';
import { shopAsGuest } from '../../../../tests/support/shopAsGuest';

const shop = shopAsGuest();
const tomorrow = new Date(Date.now() + 86_400_000);

test.each([
  ['a customer is told', () => undefined, 'Uh oh! Something went wrong'],
  ['who has signed out hears nothing of it', logout, undefined],
])('when a new time for the order could not be saved, %s', async (_who, change, title) => {
  jest.spyOn(console, 'warn').mockImplementation();
  await fillCart(shop.services);
  const orderTime = runInMenu(useOrderTime);
  shop.services.slowDown('POST /carts', 200, 1);
  shop.services.fail('POST /carts', { status: 400 });
  await act(async () => {
    const saving = orderTime.current.handleScheduleAhead(tomorrow);
    change();
    await saving;
  });
  shop.services.recover();
  expect(shop.alert?.title).toBe(title);
});
