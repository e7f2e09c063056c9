/** The rules of the pizza builder, as other areas know them. */
export { prependPriceToText } from '#/features/builder-parts/prependPriceToText';
export { calculatePizzaUpcharge } from './calculatePizzaUpcharge';
export * from './dealUpcharges';
export * from './pizzaCrusts';
export * from './pizzaRecipes';
export * from './pizzaSections';
export * from './pizzaTexts';
export * from './toppingLimit';
