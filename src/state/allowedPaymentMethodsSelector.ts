import { createSelector } from '@reduxjs/toolkit';
import { DiningOccasion, type StorePaymentType } from 'client-core';
import { DateTime } from 'luxon';
import { osType } from '#/foundation/osType';
import { PaymentMethods } from '#/foundation/paymentMethods';
import appStateSelectors from './appStateSelectors';
import type { RootState } from './rootState';

type Choices = {
  walletPayAvailable: boolean;
  isContactless: boolean;
  isCarryout: boolean;
  legacyGiftCards: boolean;
  walletPayInStore: boolean;
  isForAnotherDay: boolean;
};

/** Which ways to pay the checkout offers. */
export const allowedPaymentMethodsSelector = createSelector(
  [
    (_state: RootState, walletPayAvailable: boolean) => walletPayAvailable,
    (_state: RootState, _wallet: boolean, isContactless: boolean) => isContactless,
    (_state: RootState, _wallet: boolean, _contactless: boolean, types?: StorePaymentType[] | null) => types,
    (
      _state: RootState,
      _wallet: boolean,
      _contactless: boolean,
      _types: StorePaymentType[] | null | undefined,
      legacyGiftCards: boolean,
    ) => legacyGiftCards,
    appStateSelectors.isCarryoutSelector,
    (state: RootState) => state.order.store?.metadata?.applePayEnabled === true,
    (state: RootState) => isAnotherDay(state.order.cart?.requestedTime),
  ],
  (
    walletPayAvailable,
    isContactless,
    types,
    legacyGiftCards,
    isCarryout,
    walletPayInStore,
    isForAnotherDay,
  ) =>
    allowedPaymentMethods(types, {
      walletPayAvailable,
      isContactless,
      isCarryout,
      legacyGiftCards,
      walletPayInStore,
      isForAnotherDay,
    }),
);

function allowedPaymentMethods(
  types: StorePaymentType[] | null | undefined,
  choices: Choices,
): Record<PaymentMethods, boolean> {
  const { isCarryout, isContactless } = choices;
  const occasion = isCarryout ? DiningOccasion.CARRYOUT : DiningOccasion.DELIVERY;
  const accepted = new Set(
    (types ?? []).filter(({ occasions }) => occasions.includes(occasion)).map(({ type }) => type),
  );
  return {
    [PaymentMethods.Cash]: accepted.has('cash') && !isCarryout && !isContactless,
    [PaymentMethods.PayInStore]: accepted.has('cash') && isCarryout && !isContactless,
    [PaymentMethods.CreditDebit]: accepted.has('creditcard'),
    [PaymentMethods.GiftCard]: accepted.has('giftcard') && choices.legacyGiftCards,
    [PaymentMethods.ApplePay]:
      accepted.has('applepay') &&
      osType.isIos() &&
      choices.walletPayAvailable &&
      choices.walletPayInStore &&
      !choices.isForAnotherDay,
  };
}

const isAnotherDay = (requestedTime?: string): boolean =>
  Boolean(requestedTime) && !DateTime.fromISO(requestedTime ?? '').hasSame(DateTime.now(), 'day');
