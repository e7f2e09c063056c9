import type {
  CartWarningReason,
  KorvuCartLineItem,
  PromotedItem,
  PromotionDefinition,
  PromotionOptionFilter,
} from 'client-core';
import { usd } from './cartLine';
import { productKind, sum } from './linePrice';
import type { StoreMenu } from './storeMenu';

export type Promotion = {
  id: string;
  name: string;
  /** The promo code. Promotions of rewards have none. */
  code?: string;
  /** The discount in percent on one unit of the promoted product, or on the whole order if there is none. */
  percent: number;
  promoted?: Target;
  required?: Target;
  excluded?: Target;
  minimumSubtotal?: number;
  minimumItems?: number;
  occasion?: 'CARRYOUT' | 'DELIVERY';
  /** Shown to the customer while an item is missing. */
  hint?: string;
  /** The reason for always refusing the code, whatever is in the cart. */
  refusal?: CartWarningReason;
  reward?: { id: string; title: string; description: string; points: number; picture: string };
};

/** Products by kind or by code, of all sizes or of one. */
type Target = { kind?: 'PIZZA' | 'WINGS'; codes?: string[]; size?: string };

const anyPizza: Target = { kind: 'PIZZA' };
const largePizza: Target = { kind: 'PIZZA', size: 'CLSS001P|SIZE060L' };
const mediumPizza: Target = { kind: 'PIZZA', size: 'CLSS001P|SIZE050M' };
const wings: Target = { kind: 'WINGS' };

export const promotions: Promotion[] = [
  { id: 'promotion-save20', code: 'SAVE20', name: '20% Off Your Order', percent: 20, minimumSubtotal: 2000 },
  {
    id: 'promotion-halfpie',
    code: 'HALFPIE',
    name: 'Half Off a Pizza',
    percent: 50,
    promoted: anyPizza,
    hint: 'Add a pizza to get half off.',
  },
  {
    id: 'promotion-wingit',
    code: 'WINGIT',
    name: '10% Off With Wings',
    percent: 10,
    required: wings,
    hint: 'Add wings to get 10% off your order.',
  },
  { id: 'promotion-feast', code: 'FEAST', name: '15% Off Four Items', percent: 15, minimumItems: 4 },
  { id: 'promotion-home', code: 'HOMERUN', name: '10% Off Delivery', percent: 10, occasion: 'DELIVERY' },
  {
    id: 'promotion-nowings',
    code: 'NOWINGS',
    name: '10% Off Without Wings',
    percent: 10,
    excluded: wings,
    hint: 'Take the wings out of your cart to get 10% off.',
  },
  refused('EXPIRED', 'TimeFrameRequirementNotMet', 'The promotion has ended'),
  refused('WELCOME', 'UserStatusRequirementNotMet', 'Only for new customers'),
  refused('WEBONLY', 'SalesChannelRequirementNotMet', 'Only on the web site'),
  refused('SOLO', 'PromotionNotCombinable', 'Not together with another promotion'),
  refused('FIXED', 'SubtotalNotDiscountable', 'Nothing in the cart can be discounted'),
  refused('SMALLCART', 'PromotionIsInvalid', 'NO_DISCOUNTABLE_SUBTOTAL'),
  refused('ALLGONE', 'MaxTotalUsesRequirementNotMet', 'Used as often as it may be'),
  refused('USED', 'MaxTotalUsesPerRedemptionCodeRequirementNotMet', 'The code has been used'),
  refused('ONCE', 'MaxTotalUsesPerCustomerRequirementNotMet', 'Once for each customer'),
  refused('DAILY', 'MaxTotalUsesPerCustomerPerDayRequirementExceeded', 'Once a day'),
  refused('NOREWARD', 'PromotionForLoyaltyOfferNotFound', 'Its reward has ended'),
  refused('ODD', 'UnrecognizedPromotionReason', 'For another reason'),
  reward('large-pizza', 'Large Any Pizza&trade;', 300, 'PROD010B', largePizza),
  reward('medium-pizza', 'Medium 2-Topping Pizza', 250, 'PROD129S', mediumPizza),
  reward('wings', '8 Piece Boneless Wings', 175, 'BASE515BO', { codes: ['CLSS010WS|BASE515BO'] }),
  reward('sweet', 'Free Donut Bites', 75, 'PROD915GD', { codes: ['CLSS010WS|PROD915GD'] }),
  { ...reward('thanks', '5% Off, on Us', 0, 'lineup'), percent: 5 },
];

export const findPromotion = (code: string) => promotions.find((promotion) => promotion.code === code);
export const findReward = (id: string) => promotions.find((promotion) => promotion.reward?.id === id);

type CartFacts = { menu: StoreMenu; lines: KorvuCartLineItem[]; occasion: string };

/** The discount in cents, or the reasons why it doesn't apply yet. */
export function applyPromotion(promotion: Promotion, { menu, lines, occasion }: CartFacts) {
  const subtotal = sum(lines, (line) => line.price?.amount ?? 0);
  const unitPrices = (target: Target) =>
    lines
      .filter((line) => matches(menu, target, line))
      .map((line) => (line.price?.amount ?? 0) / Math.max(1, line.quantity));
  const { promoted, required, excluded, minimumSubtotal = 0, minimumItems = 0 } = promotion;
  const reasons: CartWarningReason[] = promotion.refusal ? [promotion.refusal] : [];

  if (promotion.occasion && promotion.occasion !== occasion) {
    reasons.push({
      __typename: 'DiningOccasionRequirementNotMet',
      message: `Only for ${promotion.occasion}`,
    });
  }
  if (required && unitPrices(required).length === 0) {
    reasons.push({ __typename: 'ItemPresenceRequirementNotMet', message: 'A required item is missing' });
  }
  if (excluded && unitPrices(excluded).length > 0) {
    reasons.push({ __typename: 'ItemExclusionRequirementNotMet', message: 'An item keeps it from applying' });
  }
  if (sum(lines, (line) => line.quantity) < minimumItems) {
    reasons.push({ __typename: 'ItemQuantityRequirementNotMet', message: `At least ${minimumItems} items` });
  }
  if (subtotal < minimumSubtotal) {
    const dollars = (minimumSubtotal / 100).toFixed(2);
    reasons.push({
      __typename: 'SubtotalRequirementNotMet',
      message: `SubtotalRequirement: Your subtotal must be at least $${dollars}.`,
    });
  }
  const base = promoted ? Math.max(0, ...unitPrices(promoted)) : subtotal;
  if (promoted && base === 0) {
    reasons.push({ __typename: 'PromotionEffectTargetNotInCart', message: 'The promoted item is missing' });
  }
  return { reasons, discount: reasons.length > 0 ? 0 : Math.round((base * promotion.percent) / 100) };
}

export function promotionDefinition(menu: StoreMenu, promotion: Promotion): PromotionDefinition {
  const { promoted, required, excluded, minimumSubtotal, minimumItems, occasion, code, hint } = promotion;
  return {
    promotionId: promotion.id,
    displayName: promotion.name,
    effects: [
      promoted
        ? { type: 'ItemLevelPromotionEffect', ...targetItems(menu, promoted) }
        : { type: 'OrderLevelPromotionEffect', items: [] },
    ],
    requirements: [
      ...(required ? [{ type: 'ItemPresenceRequirement' as const, ...targetItems(menu, required) }] : []),
      ...(excluded ? [{ type: 'ItemExclusionRequirement' as const, ...targetItems(menu, excluded) }] : []),
      ...(minimumSubtotal
        ? [{ type: 'SubtotalRequirement' as const, items: [], minimumSubtotal: usd(minimumSubtotal) }]
        : []),
      ...(minimumItems
        ? [{ type: 'ItemQuantityRequirement' as const, items: [], minimumTotalItems: minimumItems }]
        : []),
      ...(occasion ? [{ type: 'DiningOccasionRequirement' as const, items: [] }] : []),
    ],
    privateMetafields: [
      ...(code ? [{ key: 'coupon-code', value: code }] : []),
      ...(hint ? [{ key: 'errorMessage', value: hint }] : []),
    ],
  };
}

function refused(code: string, reason: CartWarningReason['__typename'], message: string): Promotion {
  const id = `promotion-${code.toLowerCase()}`;
  return { id, code, name: `10% Off: ${code}`, percent: 10, refusal: { __typename: reason, message } };
}

function reward(id: string, title: string, points: number, picture: string, promoted?: Target): Promotion {
  const name = title.replace('&trade;', '™');
  return {
    id: `promotion-reward-${id}`,
    name,
    percent: 100,
    promoted,
    hint: `Add it to your cart to redeem your reward.`,
    reward: { id: `reward-${id}`, title, description: `${name} for ${points} points`, points, picture },
  };
}

function targetItems(menu: StoreMenu, target: Target) {
  const optionFilters: PromotionOptionFilter[] = target.size
    ? [{ optionTypeCode: 'option_pizza_size', optionValueCodes: [target.size] }]
    : [];
  const items: PromotedItem[] = menu.document.products
    .filter((product) => target.codes?.includes(product.productCode) ?? productKind(product) === target.kind)
    .map(({ productCode }) => ({ type: 'PromotedItemProduct', productCode }));
  return { items, optionFilters };
}

/** Deals are excluded, because they are already discounted. */
function matches(menu: StoreMenu, target: Target, { configuredProduct }: KorvuCartLineItem): boolean {
  const entry = configuredProduct && menu.variants.get(configuredProduct.variantCode);
  if (!entry) return false;
  const { product, variant } = entry;
  const isWanted = target.codes?.includes(product.productCode) ?? productKind(product) === target.kind;
  const hasSize = variant.selectedOptionValues.some((value) => value.optionValueCode === target.size);
  return isWanted && (!target.size || hasSize);
}
