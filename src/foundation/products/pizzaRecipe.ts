/** The two recipe lines of the pizza menu. */
export const PizzaRecipe = {
  Signature: 'Signature',
  Tavern: 'Tavern',
} as const;
export type PizzaRecipe = (typeof PizzaRecipe)[keyof typeof PizzaRecipe];

/** The class of the default option that marks a pizza of a recipe line. */
export const PizzaModifierIdClass = {
  [PizzaRecipe.Tavern]: 'BASE435TV',
} as const;
