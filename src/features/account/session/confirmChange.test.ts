import { customerApiAccount, logout } from 'client-core';
import { CustomStore } from '#/shell/store/store';
import { confirmChange } from './confirmChange';
import { shopAsGuest } from '../../../../tests/support/shopAsGuest';

const shop = shopAsGuest();

test('a change whose customer signs out while it is being checked neither failed nor succeeded', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { dispatch } = CustomStore;
  shop.services.dropConnection('PUT /customer');
  shop.services.slowDown('GET /customer', 300);
  shop.services.forgetRequests();
  const { updateCustomerInfo } = customerApiAccount.endpoints;
  const change = dispatch(updateCustomerInfo.initiate({ firstName: 'Ann' }, { track: false }));
  const outcome = dispatch(confirmChange(change, () => false));
  while (shop.services.requests('GET /customer').length === 0) {
    await new Promise((resolve) => setTimeout(resolve, 10));
  }
  logout();
  expect(await outcome).toBeUndefined();
});
