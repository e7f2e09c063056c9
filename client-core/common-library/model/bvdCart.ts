import type { ItemTypes } from './domainEnums';

/**
 * Lines of the legacy ordering service. `quantities` says how much of a modifier a line has: one number for the whole
 * item, or two for its left and right half, where 0 is none, 1 regular and 2 extra.
 */
export type BvdCartModifier = {
  display_name: string;
  name: string;
  quantities: number[];
  type: ItemTypes | '';
  modifiers: BvdCartModifier[];
};

export type BvdCartStep = {
  display_name: string;
  name: string;
  type: ItemTypes | '';
  modifiers: BvdCartItem[];
};

export type BvdCartItem = {
  display_name: string;
  name: string;
  quantity?: number;
  type: ItemTypes | '';
  special_instructions?: string;
  verified_age_gate: true;
  /** Steps on a deal line, modifiers on any other. */
  modifiers: BvdCartModifier[] | BvdCartStep[];
};

/** Lines made by a builder. Their keys are converted to snake_case when they are sent. */
export type BvdBuilderModifier = {
  displayName: string;
  name: string;
  quantities: number[];
  type: ItemTypes;
  modifiers?: BvdBuilderModifier[];
};

/** Replaces a choice that wasn't made. */
export type BvdNoModifier = Record<string, never>;

export type BvdPizzaLine = {
  description: string;
  displayName: string;
  isLoyalty: false;
  modifiers: (BvdBuilderModifier | BvdNoModifier)[];
  name: string;
  price: number;
  quantity: number;
  specialInstructions: string;
  type: ItemTypes;
  verifiedAgeGate: true;
};

export type BvdWingsLine = {
  displayName: string;
  modifiers: BvdBuilderModifier[];
  name: string;
  price: number;
  quantity: number;
  type: ItemTypes;
};

export type BvdStepProduct = {
  displayName: string;
  modifiers: BvdBuilderModifier[];
  name: string;
  quantity: number;
  type: ItemTypes;
};

export type BvdDealStep = {
  description: string;
  displayName: string;
  name: string;
  type: ItemTypes;
  modifiers: (BvdPizzaLine | BvdWingsLine | BvdStepProduct)[];
};

export type BvdDealLine = {
  displayName: string;
  modifiers: BvdDealStep[];
  name: string;
  quantity: number;
  type: ItemTypes;
  verifiedAgeGate: true;
};

export type BvdBuilderLine = BvdPizzaLine | BvdWingsLine | BvdDealLine;

/** A node of a cart reply, its keys already in camelCase. */
export type BvdReplyModifier = {
  displayName?: string;
  name?: string;
  price?: number;
  quantities?: number[];
  type: ItemTypes;
  modifiers?: BvdReplyModifier[];
};

export type BvdReplyItem = {
  cartItemId?: string;
  displayName?: string;
  name?: string;
  price?: number;
  quantity?: number;
  specialInstructions?: string;
  type: ItemTypes;
  modifiers?: BvdReplyModifier[];
};

/** The legacy service's cart reply, its keys already in camelCase. */
export type BvdCart = {
  cartId?: string;
  items?: BvdReplyItem[] | null;
  fees?: { amount?: number; name: string }[] | null;
  /** Ten times the tax in cents. */
  tax?: number | null;
  subtotal?: number;
  total?: number;
  discountedAmount?: number;
  failedItems?: unknown[] | null;
};
