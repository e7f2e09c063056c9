/*
 * Sorts and reshapes the records of a cart. The type checks compare a record's `type` field,
 * promotions are told from warnings by their `name`, and a deal line's modifiers become sections
 * for display.
 */
import { type AppliedPromotion, type CartItem, type CartWarning, ItemTypes } from 'client-core';

const isOfType =
  (type: ItemTypes) =>
  (record: { type: string }): boolean =>
    record.type === type;

export const isPizza = isOfType(ItemTypes.PIZZA);
export const isProduct = isOfType(ItemTypes.PRODUCT);
export const isWings = isOfType(ItemTypes.WINGS);

/**
 * Depends on warnings having no `name` member; the value of `name` doesn't matter, only that the
 * key is there.
 */
export const isAppliedPromotion = (record: AppliedPromotion | CartWarning): record is AppliedPromotion =>
  'name' in record;

export type DiscountModifierSection = { size: string[]; other: string[] };

/** A deal line's choices, a section for each; a step without choices has an empty one. */
export function getDiscountModifierSections({ modifiers }: CartItem): DiscountModifierSection[] {
  // One object stands for all steps without choices in a call, so changing one such section would
  // change the others too.
  const empty = { size: [], other: [] };
  if (!modifiers) return [empty];
  // `flatMap` joins the sections of all steps: a step with two choices followed by one without
  // gives three sections. An empty `modifiers` list gives none.
  return modifiers.flatMap(({ modifiers: choices }) =>
    choices?.length ? choices.map(({ name }) => ({ size: [name], other: [] })) : empty,
  );
}
