import {
  type AppliedPromotion,
  type CartItem,
  type CartWarning,
  ItemTypes,
  type MenuModifier,
  type MenuProduct,
  PromotionNotAppliedReasonType,
  type StoreSearchPayload,
} from 'client-core';
import { appCopy } from '#/foundation/copy';
import type { CustomerInfoForm } from '#/foundation/customerInfoForm';
import { errorRecord } from '#/foundation/errorRecord';
import { recordAppError } from '#/foundation/errorReporting';
import { device } from '#/platform/device';
import { canOpenLink, openLink } from '#/platform/links';

export { failedItemsInCartCheck } from './failedItemsInCartCheck';
export * from './walletPay';

/** A line without a quantity counts as one. */
export const getCartItemCount = (items: Pick<CartItem, 'quantity'>[]): number =>
  items.reduce((count, { quantity }) => count + (quantity || 1), 0);

export const itemNameWithLineup = (name: string, isLineup: boolean): string =>
  isLineup ? `${appCopy.menu.deals.lineup} - ${name}` : name;

const isOfType =
  (type: ItemTypes) =>
  (record: { type: string }): boolean =>
    record.type === type;

export const isPizza = isOfType(ItemTypes.PIZZA);
export const isProduct = isOfType(ItemTypes.PRODUCT);
export const isWings = isOfType(ItemTypes.WINGS);

/** The choices of a product that make up the variant in the cart. */
export function getSelectedOptionForCartItem(cartItem?: CartItem, product?: MenuProduct): MenuModifier[] {
  const variantCode = cartItem?.variantCode;
  if (!variantCode || !product) return [];
  return product.options
    .flatMap(({ modifiers }) => modifiers)
    .filter((modifier) => modifier.variantCode === variantCode);
}

export type DiscountModifierSection = { size: string[]; other: string[] };

/** A deal line's choices, a section for each; a step without choices has an empty one. */
export function getDiscountModifierSections({ modifiers }: CartItem): DiscountModifierSection[] {
  const empty = { size: [], other: [] };
  if (!modifiers) return [empty];
  return modifiers.flatMap(({ modifiers: choices }) =>
    choices?.length ? choices.map(({ name }) => ({ size: [name], other: [] })) : empty,
  );
}

export const isAppliedPromotion = (record: AppliedPromotion | CartWarning): record is AppliedPromotion =>
  'name' in record;

/** Whether the customer can still earn the promotion by changing the cart. */
export function isResolvableWarning({ reasons }: CartWarning): boolean {
  const types = (reasons ?? []).map(({ __typename }) => __typename);
  if (!types.some(Boolean)) return true;
  const { PromotionIsInvalid } = PromotionNotAppliedReasonType;
  const invalid = reasons?.find(({ __typename }) => __typename === PromotionIsInvalid);
  const isForWantOfItems = invalid?.message === 'NO_DISCOUNTABLE_SUBTOTAL';
  return types.every(
    (type) => resolvableReasons.has(type) || (type === PromotionIsInvalid && isForWantOfItems),
  );
}

const resolvableReasons: ReadonlySet<string> = new Set([
  PromotionNotAppliedReasonType.ItemPresenceRequirementNotMet,
  PromotionNotAppliedReasonType.ItemQuantityRequirementNotMet,
  PromotionNotAppliedReasonType.SubtotalRequirementNotMet,
  PromotionNotAppliedReasonType.PromotionEffectTargetNotInCart,
]);

/** What a gift card pays of an amount, and what is left on it; all in cents. */
export function getGiftCardBalances(amount?: number, balance?: number) {
  if (!amount || !balance) return { appliedBalance: 0, remainingBalance: 0 };
  return { appliedBalance: Math.min(amount, balance), remainingBalance: Math.max(0, balance - amount) };
}

const addressFields = [
  'address1',
  'address2',
  'address3',
  'address4',
  'city',
  'company',
  'postalCode',
  'state',
  'country',
  'latitude',
  'longitude',
] as const;
type AddressField = (typeof addressFields)[number];

/** The recipient of an order. */
export type CustomerPayload = {
  deliveryAddress: Record<AddressField, string>;
  email: string;
  firstName: string;
  lastName: string;
  coppaAgreement: false;
  verifiedAgeGate: false;
  phone: string;
  phoneExtension: string;
};

/** A mounted form; it has no values before its fields are there. */
export type FormHandle = { current?: { values?: Partial<CustomerInfoForm> } | null };

export function shapeCustomerPayload(
  searchAddress?: (StoreSearchPayload & Partial<Record<AddressField, string>>) | null,
  contactForm?: FormHandle,
): CustomerPayload {
  const { email = '', firstName = '', lastName = '', phoneNumber = '' } = contactForm?.current?.values ?? {};
  return {
    deliveryAddress: Object.fromEntries(
      addressFields.map((field) => [field, searchAddress?.[field] || '']),
    ) as CustomerPayload['deliveryAddress'],
    email,
    firstName,
    lastName,
    coppaAgreement: false,
    verifiedAgeGate: false,
    phone: phoneNumber,
    phoneExtension: '',
  };
}

/** Calls a number of the chain's home country. */
export async function callPhoneNumber(phone: string): Promise<void> {
  try {
    const address = `tel:+1${phone.replaceAll('-', '')}`;
    if (!(await canOpenLink(address))) {
      const { brand, model, osName, osVersion, versionName } = device;
      throw new Error(
        `Brand: ${brand}, Model: ${model}, OS: ${osName}, OS Version: ${osVersion}, App Version: ${versionName}`,
      );
    }
    await openLink(address);
  } catch (error) {
    recordAppError({ file: 'cartUtils', location: 'callPhoneNumber', message: errorRecord(error) });
  }
}
