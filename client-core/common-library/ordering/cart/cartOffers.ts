import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { changeCart } from './cartChange';
import type { CartResult } from './cartRequest';
import {
  cartWarnings,
  fetchPromotion,
  heldPromotions,
  isKnownPromotionNotApplied,
} from './promotionRequests';
import type { CartRecipient, KorvuCartRecord } from '../../model/cart';
import { CartWarningType, LoyaltyOfferOperation } from '../../model/cartEnums';
import type { Send } from '../../network/requestTypes';
import { OrderActions } from '../../store/orderSlice';

/* Promo codes, rewards, tip and recipient. */

export type LoyaltyOfferRequest = { loyaltyOfferId: string; operation: LoyaltyOfferOperation };

export function applyPromoCode(
  code: string,
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
): Promise<CartResult> {
  return changeCart(
    {
      request: { url: promoCodePath(code), method: 'post' },
      isMade: (cart) => holdsCode(cart, code),
      definitionsFor: async (cart) => {
        const warning = cartWarnings(cart).find(
          (entry) => entry.code === code && isKnownPromotionNotApplied(entry),
        );
        if (warning?.promotionId) await fetchPromotion(warning.promotionId, api);
        return heldPromotions(api);
      },
    },
    api,
    send,
  );
}

export function removePromoCode(
  code: string,
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
): Promise<CartResult> {
  return changeCart(
    {
      request: { url: promoCodePath(code), method: 'delete' },
      isMade: (cart) => !holdsCode(cart, code),
      definitionsFor: () => {
        const remaining = heldPromotions(api).filter(
          ({ privateMetafields }) =>
            !privateMetafields?.some(({ key, value }) => promoCodeKeys.includes(key) && value === code),
        );
        if (remaining.length) api.dispatch(OrderActions.setPromotions(remaining));
        return remaining;
      },
    },
    api,
    send,
  );
}

export function applyLoyaltyOffer(
  offer: LoyaltyOfferRequest,
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
): Promise<CartResult> {
  const { loyaltyOfferId, operation } = offer;
  return changeCart(
    {
      request: { url: '/carts/loyalty', method: 'post', data: offer },
      isMade: (cart) => holdsOffer(cart, loyaltyOfferId) === (operation === LoyaltyOfferOperation.APPLY),
      definitionsFor: async (cart) => {
        const warning = offerNotApplied(cart, loyaltyOfferId);
        if (warning?.promotionId) await fetchPromotion(warning.promotionId, api, true);
        return heldPromotions(api);
      },
    },
    api,
    send,
  );
}

/** Cents. */
export function updateTip(
  tip: number,
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
): Promise<CartResult> {
  return changeCart(
    {
      request: { url: '/carts/tip', method: 'put', data: { amount: tip, currencyCode: 'USD' } },
      isMade: ({ belowLineItems }) => (belowLineItems?.tip?.amount ?? 0) === tip,
      definitionsFor: () => heldPromotions(api),
    },
    api,
    send,
  );
}

export function updateCartRecipient(
  recipient: CartRecipient,
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
): Promise<CartResult> {
  const { email, firstName, lastName, phoneNumber } = recipient;
  return changeCart(
    {
      request: { url: '/carts/recipient', method: 'put', data: recipient },
      isMade: ({ recipient: known }) =>
        known?.email === email &&
        known?.firstName === firstName &&
        known?.lastName === lastName &&
        known?.phoneNumber === phoneNumber,
      definitionsFor: () => heldPromotions(api),
    },
    api,
    send,
  );
}

/** The metafields that can contain a promotion's promo code. */
const promoCodeKeys: readonly string[] = ['coupon-code', 'fake-coupon-code'];

function promoCodePath(code: string): string {
  return `/carts/promocode/${encodeURIComponent(code)}`;
}

/** The cart also keeps a code that it doesn't qualify for yet, with a warning. */
function holdsCode(cart: KorvuCartRecord, code: string): boolean {
  const isIt = (entry: { code?: string }) => entry.code?.toUpperCase() === code.toUpperCase();
  return !!cart.appliedPromotions?.some(isIt) || cartWarnings(cart).some(isIt);
}

function holdsOffer(cart: KorvuCartRecord, loyaltyOfferId: string): boolean {
  const isApplied = cart.appliedPromotions?.some(({ loyaltyOfferIds }) =>
    loyaltyOfferIds?.includes(loyaltyOfferId),
  );
  return isApplied || offerNotApplied(cart, loyaltyOfferId) !== undefined;
}

const offerNotApplied = (cart: KorvuCartRecord, loyaltyOfferId: string) =>
  cartWarnings(cart).find(
    (entry) =>
      entry.__typename === CartWarningType.LoyaltyOfferNotApplied &&
      entry.loyaltyOffer?.loyaltyOfferId === loyaltyOfferId,
  );
