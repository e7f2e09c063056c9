import type { Cart, CartItem, CartModifier } from '../../model/cart';
import { DiningOccasion } from '../../model/domainEnums';

/** A line with only the differences that matter to the kitchen. */
export type OrderedLine = {
  productCode: string;
  quantity: number;
  /** Equal choices give equal strings. */
  choices: string;
};

export const orderedLines = ({ items }: Pick<Cart, 'items'>): OrderedLine[] =>
  items.map((line) => ({ productCode: line.id, quantity: line.quantity, choices: choicesOf(line) }));

export const isSameLine = (one: OrderedLine, other: OrderedLine): boolean =>
  one.productCode === other.productCode && one.quantity === other.quantity && one.choices === other.choices;

/** Whether the store would get the order that the customer was shown, with the same place, time, items and price. */
export const isSameOrder = (shown: Cart, cart: Cart): boolean =>
  isSameHandOver(shown, cart) && contentsOf(shown) === contentsOf(cart);

type HandOver = Pick<Cart, 'deliveryAddress' | 'requestedTime' | 'storeNumber'> & { occasionId?: string };

/** The same for only the place and time. */
export const isSameHandOver = (shown: HandOver, cart: HandOver): boolean =>
  handOverOf(shown) === handOverOf(cart);

function handOverOf({ deliveryAddress = {}, occasionId, requestedTime, storeNumber }: HandOver): string {
  const { address1, address2, city, postalCode } = deliveryAddress;
  return JSON.stringify([
    occasionId,
    storeNumber,
    occasionId === DiningOccasion.DELIVERY && [address1, address2 || undefined, city, postalCode],
    requestedTime && Date.parse(requestedTime),
  ]);
}

const contentsOf = (cart: Cart): string => JSON.stringify([orderedLines(cart), cart.total]);

function choicesOf(node: CartItem | CartModifier): string {
  const { id, modifiers = [], quantity, specialInstructions, variantCode } = node;
  const { quantities, slotCode, weightCode } = node as Partial<CartModifier>;
  const own = [id, quantity, specialInstructions, variantCode, quantities, slotCode, weightCode];
  return JSON.stringify([own, modifiers.map(choicesOf).sort()]);
}
