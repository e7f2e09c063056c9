import { opaqueText } from '../opaqueText';
import { customerInfoGuest } from './customerInfoGuest';
import { webToken } from './customerTokens';

export const korvuGuestSignIn = {
  access_token: webToken({ sub: customerInfoGuest.customer_id, is_guest: true }, 700),
  refresh_token: opaqueText('guest refresh', 43),
  expires_in: 3600,
  scope: [
    'commerce/store:read:all',
    'commerce/menu:read:all',
    'commerce/org:read:all',
    'commerce/cart:crud:own',
    'commerce/order:create:own',
    'commerce/order:read:own',
    'commerce/order:cancel:own',
    'commerce/tax-calculation:create:all',
    'commerce/delivery:estimate:own',
    'commerce/delivery:read:own',
    'commerce/delivery:write:own',
    'commerce/pii-token:read:own',
    'commerce/pii-token:create:own',
    'commerce/pii-token:write:own',
    'commerce/pii-token:delete:own',
    'commerce/payment-authorization:create:own',
    'commerce/payment-sdk:read:all',
    'commerce/customer:read:own',
    'commerce/customer:transition:own',
    'commerce/promotions-customer:read:own',
  ].join(' '),
  token_type: 'Bearer',
};
