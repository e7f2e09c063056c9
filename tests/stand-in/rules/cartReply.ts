import type {
  AppliedLoyalty,
  AppliedPromotion,
  CartWarning,
  KorvuCart,
  OrderabilityConflict,
} from 'client-core';
import type { Cart } from '../services/carts';
import { findStore } from '../services/stores';
import type { World } from '../world';
import { lineConflicts, usd } from './cartLine';
import { sum } from './linePrice';
import { applyPromotion, findPromotion, findReward, type Promotion } from './promotions';
import { isOpenAt, serviceMinutes } from './storeHours';
import { storeMenu } from './storeMenu';

const taxRate = 0.0825;
const deliveryFee = 399;

/** The whole cart, as every cart request returns it. An unknown promo code is only reported once. */
export function cartReply(world: World, cart: Cart, unknownCode?: string): KorvuCart {
  const lineItems = cart.lines.map((line) => line.reply);
  const { applied, offers, warnings, discount } = promotionsOf(cart);
  if (unknownCode) {
    const message = `${unknownCode} is not a code of this store`;
    const reasons = [{ __typename: 'RedemptionCodeNotFound' as const, message }];
    warnings.unshift({ __typename: 'PromotionNotApplied', code: unknownCode, reasons });
  }
  const originalSubtotal = sum(lineItems, (line) => line.price?.amount ?? 0);
  const subtotal = originalSubtotal - Math.min(discount, originalSubtotal);
  const tax = Math.round(subtotal * taxRate);
  const fee = cart.occasion === 'DELIVERY' && lineItems.length > 0 ? deliveryFee : 0;
  const conflicts = cartConflicts(world, cart);
  const { recipient, deliveryAddress } = cart;
  return {
    cart: {
      cartId: cart.id,
      occasion: cart.occasion,
      storeNumber: cart.storeNumber,
      ...(conflicts.length > 0 && { orderabilityConflicts: conflicts }),
      estimatedPromisedTime: promisedTime(world, cart),
      ...(cart.requestedTime && { requestedTime: cart.requestedTime }),
      ...(lineItems.length > 0 && { lineItems }),
      total: usd(subtotal + tax + fee + cart.tip),
      ...((recipient || deliveryAddress) && {
        recipient: { ...recipient, ...(deliveryAddress && { cartDeliveryAddress: deliveryAddress }) },
      }),
      belowLineItems: {
        subtotal: usd(subtotal),
        originalSubtotal: usd(originalSubtotal),
        tip: usd(cart.tip),
        ...(fee > 0 && {
          fees: [{ name: 'Delivery Fee', amount: usd(fee), originalAmount: usd(fee), type: 'DELIVERY_FEE' }],
        }),
        ...(tax > 0 && { taxes: [{ name: 'SALES TAX', amount: usd(tax) }] }),
      },
      channel: cart.channel,
      privateMetafields: [
        flag('outside-flag', 'BV flag order inside-outside timeframe', false),
        flag('scheduled-order-flag', 'BV flag for scheduled vs ASAP order', cart.requestedTime !== undefined),
      ],
      ...(applied.length > 0 && { appliedPromotions: applied }),
      ...(offers.length > 0 && { appliedLoyalty: { offers } }),
      ...(lineItems.length + warnings.length > 0 && {
        warnings: [...warnings, { __typename: 'CartPaymentsNotProvided' }],
      }),
    },
  };
}

export function promisedTime(world: World, cart: Cart): string {
  if (cart.requestedTime) return cart.requestedTime;
  const minutes = serviceMinutes(findStore(cart.storeNumber), cart.occasion);
  return new Date(world.now().getTime() + minutes * 60_000).toISOString();
}

export function cartConflicts(world: World, cart: Cart): OrderabilityConflict[] {
  const store = findStore(cart.storeNumber);
  const menu = storeMenu(cart.storeNumber);
  const earliest = world.now().getTime() + serviceMinutes(store, cart.occasion) * 60_000;
  const isTooEarly = cart.requestedTime && Date.parse(cart.requestedTime) < earliest;
  const isOpen = isOpenAt(world, store, cart.occasion, new Date(promisedTime(world, cart)));
  return [
    ...(cart.recipient ? [] : [{ message: 'Cart recipient is null' }]),
    ...(cart.lines.length > 0 ? [] : [{ message: 'Line Items is empty' }]),
    ...(isTooEarly ? [{ message: 'RequestedTime is before minimum future order time' }] : []),
    ...(isOpen ? [] : [{ message: 'Store closed at promised time' }]),
    ...cart.lines.flatMap((line) => lineConflicts(menu, line, cart.occasion)),
  ];
}

function promotionsOf(cart: Cart) {
  const facts = {
    menu: storeMenu(cart.storeNumber),
    lines: cart.lines.map((line) => line.reply),
    occasion: cart.occasion,
  };
  const applied: AppliedPromotion[] = [];
  const offers: NonNullable<AppliedLoyalty['offers']> = [];
  const warnings: CartWarning[] = [];
  let discount = 0;
  const judge = (promotion: Promotion) => {
    const outcome = applyPromotion(promotion, facts);
    discount += outcome.discount;
    return outcome.reasons;
  };

  for (const code of cart.promoCodes) {
    const promotion = findPromotion(code);
    if (!promotion) continue;
    const reasons = judge(promotion);
    if (reasons.length === 0) applied.push({ code, name: promotion.name, loyaltyOfferIds: [] });
    else warnings.push({ __typename: 'PromotionNotApplied', code, promotionId: promotion.id, reasons });
  }
  for (const id of cart.rewards) {
    const promotion = findReward(id);
    if (!promotion?.reward) continue;
    const reasons = judge(promotion);
    if (reasons.length === 0) {
      applied.push({ code: '', name: promotion.name, loyaltyOfferIds: [id] });
      offers.push({ loyaltyRewardId: id, metricValue: promotion.reward.points });
    } else {
      warnings.push({
        __typename: 'LoyaltyOfferNotApplied',
        promotionId: promotion.id,
        loyaltyOffer: { loyaltyOfferId: id },
        message: promotion.hint,
        reasons,
      });
    }
  }
  return { applied, offers, warnings, discount };
}

function flag(key: string, description: string, value: boolean) {
  return { description, key, value: String(value), valueType: 'STRING', namespace: 'order-transmission' };
}
