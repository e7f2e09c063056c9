import { PizzaModifierIdClass, PizzaRecipe } from '#/foundation/products/pizzaRecipe';
import { appCopy } from '#/foundation/texts/copy';

const { signature, tavern } = appCopy.menu.pizza.recipes;

/** The heading over the pizzas of a recipe line. */
export const pizzaRecipeName = (recipe: string): string =>
  recipe === PizzaRecipe.Tavern ? tavern : signature;

/** The recipe line of a pizza, by the class of one of its default options. */
export const pizzaRecipeByModId = (modifierClass: string): PizzaRecipe =>
  modifierClass === PizzaModifierIdClass[PizzaRecipe.Tavern] ? PizzaRecipe.Tavern : PizzaRecipe.Signature;

/** The list of pizzas marks none as new. */
export const isPizzaNew = (): boolean => false;
