import { act } from '@testing-library/react-native';
import { OrderActions } from 'client-core';
import { ScreenNames } from '#/foundation/settings/screenNames';
import type { LineupScreenParams } from '#/navigation/routeParameters';
import { showToast } from '#/platform/toast';
import { CustomStore } from '#/shell/store/store';
import { usePromoCodes } from './usePromoCodes';
import { fillCart } from '../../../../tests/support/fillCart';
import { openScreens, runInMenu } from '../../../../tests/support/runInMenu';
import { shopAsGuest } from '../../../../tests/support/shopAsGuest';

jest.mock('#/platform/toast', () => ({ showToast: jest.fn(), hideError: jest.fn() }));

const { dispatch, getState } = CustomStore;
const shop = shopAsGuest();

const applyTo = async (lines: number, code: string, fromDeepLink?: boolean) => {
  await fillCart(shop.services, lines);
  const promoCodes = runInMenu(usePromoCodes);
  await act(() => promoCodes.current.handleApplyCode(code, fromDeepLink));
  return promoCodes;
};

test.each([
  [1, 'halfpie', 'Coupon Applied!', 'This promotion has been successfully added to your cart!'],
  [0, 'save20', 'Coupon Applied!', 'Your subtotal must be at least $20.00.'],
  [
    0,
    'HALFPIE',
    'Coupon Applied!',
    'Half Off a Pizza coupon applied. Add some pizza to your cart to realize your savings.',
  ],
  [1, 'HOMERUN', 'Coupon Not Applied', expect.stringContaining('only valid for delivery orders')],
])('with %i lines in the cart, the code %s answers "%s"', async (lines, code, title, subTitle) => {
  await applyTo(lines, code);
  expect(shop.alert).toMatchObject({ title, subTitle });
  expect(getState().appState.deepLinkLoading).toBe(false);
});

test('a slow code blocks the app for ten seconds at most', async () => {
  await fillCart(shop.services);
  const promoCodes = runInMenu(usePromoCodes);
  shop.services.slowDown('POST /carts/promocode/*', 600_000, 1);
  jest.useFakeTimers();
  act(() => void promoCodes.current.handleApplyCode('HALFPIE', true));
  expect(getState().appState.deepLinkLoading).toBe(true);
  act(() => jest.advanceTimersByTime(10_000));
  jest.useRealTimers();
  expect(getState().appState.deepLinkLoading).toBe(false);
});

test('an unknown code is only mentioned in an alert when it came from a link', async () => {
  const { current } = await applyTo(1, 'Nope');
  expect(shop.alert).toBeUndefined();
  await act(() => current.handleApplyCode(current.parsePromoCodeFromDeepLink('brevaro://promo/Nope'), true));
  expect(shop.alert).toMatchObject({
    title: 'Coupon Not Applied',
    subTitle: 'The promo code Nope is not honored at this location.',
  });
});

test('a code that is refused permanently shows an error', async () => {
  await applyTo(1, 'EXPIRED');
  expect(shop.alert).toBeUndefined();
  expect(showToast).toHaveBeenCalledWith(
    expect.objectContaining({ text2: 'Promo code cannot be redeemed at this time' }),
  );
});

test('a code that needs an item offers the possible items', async () => {
  const promoCodes = await applyTo(1, 'WINGIT');
  const hint = 'Add wings to get 10% off your order.';
  expect(shop.alert?.subTitle).toBe(`Your coupon has been added to your cart. ${hint}`);
  const [warning] = promoCodes.current.unappliedPromotions;
  expect(promoCodes.current.handlePromoWarnings(warning)).toEqual({ warningText: hint, promotionId: '' });

  act(() => shop.alert?.onRedButtonPress?.());
  const { names, params } = openScreens();
  expect(names).toEqual([ScreenNames.Menu, ScreenNames.LineupScreen]);
  const { categories = [], promotionDefinition } = params as LineupScreenParams;
  expect(categories.map(({ id }) => id)).toEqual(['wings']);
  expect(promotionDefinition).toMatchObject({ definition: { promotionId: 'promotion-wingit' } });
});

test('a code that could not be sent does not change the cart', async () => {
  shop.services.fail('POST /promocode/SAVE20');
  const promoCodes = await applyTo(1, 'SAVE20');
  expect(showToast).toHaveBeenCalledWith(
    expect.objectContaining({ text2: 'Promo code cannot be redeemed at this time' }),
  );
  expect(promoCodes.current.unappliedPromotions).toEqual([]);
  expect(getState().appState.deepLinkLoading).toBe(false);
  shop.services.recover();
});

test('removing a code also removes its loyalty offers, and an offer without a code can be removed on its own', async () => {
  const promoCodes = await applyTo(1, 'HALFPIE');
  const [applied] = promoCodes.current.appliedPromotions;
  expect(applied).toMatchObject({ code: 'HALFPIE' });
  const { cart } = getState().order;
  if (!cart) throw new Error('There is no cart.');
  const offers = { ...applied, loyaltyOfferIds: ['reward-wings', 'reward-sweet'] };
  act(() => void dispatch(OrderActions.setCart({ ...cart, appliedPromotions: [offers] })));

  const sent = async (value: string) => {
    shop.services.forgetRequests();
    await act(() => promoCodes.current.handleRemoveCode(value));
    const changes = shop.services.requests().filter(({ method }) => method !== 'GET');
    return changes.map(({ method, path, body }) => [method, path.split('/carts')[1], body]);
  };
  const removal = (loyaltyOfferId: string) => ['POST', '/loyalty', { loyaltyOfferId, operation: 'remove' }];
  expect(await sent('HALFPIE')).toEqual([
    removal('reward-wings'),
    removal('reward-sweet'),
    ['DELETE', '/promocode/HALFPIE', undefined],
  ]);
  expect(promoCodes.current.appliedPromotions).toEqual([]);
  expect(await sent('reward-sweet')).toEqual([removal('reward-sweet')]);
});
