/*
 * Composes the description of a line or a deal's product from its nested modifiers. Groups named
 * Meats or Veggies are opened into toppings with placement and portion, the remaining nodes become
 * plain texts, and layOutDescription receives both lists.
 */
import { transformQuantities } from './bvdQuantities';
import type { BvdReplyItem, BvdReplyModifier } from '../../model/bvdCart';
import { ItemTypes } from '../../model/domainEnums';
import { layOutDescription, titleCase, type DescribedTopping } from '../cart/lineDescription';

/**
 * Compared exactly with the display name, so a group under another spelling is described as a
 * general entry.
 */
const toppingGroups: readonly string[] = ['Meats', 'Veggies'];

/** The short text under a cart line of the legacy service, or under a product of its deals. */
export function productDescriptionBvd({ modifiers = [] }: BvdReplyItem | BvdReplyModifier): string {
  const isToppingGroup = (node: BvdReplyModifier) => toppingGroups.includes(node.displayName ?? '');
  return layOutDescription(
    modifiers.filter((node) => !isToppingGroup(node)).map(generalEntry),
    modifiers.filter(isToppingGroup).flatMap((group) => (group.modifiers ?? []).map(topping)),
  );
}

function topping({ displayName = '', quantities = [1] }: BvdReplyModifier): DescribedTopping {
  return { name: displayName, ...transformQuantities(quantities) };
}

/**
 * A size named Large with the single choice Thin Crust reads "Large, Thin Crust". For other types,
 * the parent's name is left out when it has choices.
 */
function generalEntry(node: BvdReplyModifier): string {
  const [child, ...others] = node.modifiers ?? [];
  const text = choiceText(child && !others.length ? child : node);
  const { displayName = '' } = node;
  if (node.type !== ItemTypes.SIZE || text === displayName) return text;
  return text ? `${displayName}, ${text}` : displayName;
}

function choiceText({ displayName = '', modifiers = [] }: BvdReplyModifier): string {
  return modifiers.length ? modifiers.map(choiceText).join(', ') : titleCase(displayName);
}
