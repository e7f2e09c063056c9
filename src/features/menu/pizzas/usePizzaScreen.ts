import type { MenuProduct } from 'client-core';
import { isPizzaNew, pizzaRecipeByModId, pizzaRecipeName } from '#/features/pizza-builder/rules/pizzaRecipes';
import { PizzaModifierIdClass, PizzaRecipe } from '#/foundation/products/pizzaRecipe';
import { appCopy } from '#/foundation/texts/copy';

export type PizzaEntry = { pizza: MenuProduct; recipe: PizzaRecipe; isNew: boolean };
export type PizzaSection = { title: string; data: [{ pizzaInfos: PizzaEntry[] }] };

const lines = [PizzaRecipe.Tavern, PizzaRecipe.Signature];
const lineClasses: readonly string[] = Object.values(PizzaModifierIdClass);

/** The recipes grouped by line, with one grid per section. */
export function usePizzaScreen(category?: { products: MenuProduct[] }): { listSections: PizzaSection[] } {
  const entries = (category?.products ?? [])
    .filter(({ name }) => name !== appCopy.menu.pizza.createYourOwn)
    .map((pizza): PizzaEntry => ({ pizza, recipe: recipeOf(pizza), isNew: isPizzaNew() }));
  return {
    listSections: lines.map((line) => ({
      title: pizzaRecipeName(line),
      data: [{ pizzaInfos: entries.filter(({ recipe }) => recipe === line) }],
    })),
  };
}

/** The class is the part of a default option's id between the first two vertical bars. */
function recipeOf({ selectedOptions }: MenuProduct): PizzaRecipe {
  const classes = selectedOptions.map(({ id }) => id.split('|')[1] ?? '');
  return pizzaRecipeByModId(classes.find((name) => lineClasses.includes(name)) ?? '');
}
