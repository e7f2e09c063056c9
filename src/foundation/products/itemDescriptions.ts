import {
  type MenuModifier,
  type MenuProduct,
  type PizzaBuilderState,
  Portion,
  type WingBuilderState,
} from 'client-core';
import { getToppingDescription } from './toppingDescription';
import { stringUtils } from '../texts/stringUtils';

/** Describes a pizza in up to three lines: name and size if there is a choice of sizes, sauce and cheese, toppings. */
export function getPizzaDescription({
  builder,
  selectedSize,
  selectedSauce,
  selectedCheese,
  selectedToppings,
}: PizzaBuilderState): string {
  const nameAndSize =
    builder.sizesAndCrusts.length > 1
      ? `${withDetail(builder.name.trim(), selectedSize?.name.trim())}\n`
      : '';
  const sauceAndCheese = listed([selectedSauce && sauceText(selectedSauce), selectedCheese?.name]);
  const toppings = listed(selectedToppings.map(getToppingDescription));
  return `${nameAndSize}${sauceAndCheese}${toppings && `\n${toppings}`}`;
}

/** "Honey BBQ Bone-In Wings (8 Pc)". */
export function getWingsDescription({
  selectedSauce,
  selectedWings,
  selectedSize,
}: WingBuilderState): string {
  const wings = [selectedSauce?.name.trim(), selectedWings?.name.trim()].filter(Boolean).join(' ');
  return withDetail(wings, selectedSize?.name.trim());
}

/** "Breadsticks (5 stick)". */
export function getProductDescription({
  name,
  selectedOptions,
}: Pick<MenuProduct, 'name'> & { selectedOptions?: Pick<MenuModifier, 'nutrition'>[] }): string {
  const nutrition = selectedOptions?.[0]?.nutrition?.[0];
  return withDetail((name ?? '').trim(), nutrition && `${nutrition.servings ?? ''} ${nutrition.unit ?? ''}`);
}

function sauceText({ name, portion }: MenuModifier) {
  const amount =
    portion && portion !== Portion.REGULAR ? `${stringUtils.capitalizeFirstLetter(portion)} ` : '';
  const sauce = `${amount}${name}`.trim();
  return /sauce$/i.test(sauce) ? sauce : `${sauce} Sauce`;
}

function withDetail(name: string, detail: string | undefined) {
  return name && detail ? `${name} (${detail})` : name || detail || '';
}

function listed(texts: (string | null | undefined)[]) {
  return texts
    .map((text) => text?.trim())
    .filter(Boolean)
    .join(', ');
}
