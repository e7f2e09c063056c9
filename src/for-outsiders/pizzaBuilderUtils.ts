/** The rules of the pizza builder, gathered. */
export { prependPriceToText } from '#/features/builder-parts/prependPriceToText';
export { calculatePizzaUpcharge } from '#/features/builder-parts/calculatePizzaUpcharge';
export * from '#/features/builder-parts/dealUpcharges';
export * from '#/features/pizza-builder/rules/pizzaCrusts';
export * from '#/features/pizza-builder/rules/pizzaRecipes';
export * from '#/features/pizza-builder/rules/pizzaSections';
export * from '#/features/pizza-builder/rules/pizzaTexts';
export * from '#/features/pizza-builder/rules/toppingLimit';
