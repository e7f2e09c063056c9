/** The rules of the pizza builder, as other areas know them. */
export { prependPriceToText } from '#/features/builder-parts/prependPriceToText';
export { calculatePizzaUpcharge } from '#/features/builder-parts/calculatePizzaUpcharge';
export * from '#/features/builder-parts/dealUpcharges';
export * from './rules/pizzaCrusts';
export * from './rules/pizzaRecipes';
export * from './rules/pizzaSections';
export * from './rules/pizzaTexts';
export * from './rules/toppingLimit';
