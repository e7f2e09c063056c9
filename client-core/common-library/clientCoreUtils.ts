/* Transforms and helpers. */
export * from './for-outsiders/isType';
export * from './for-outsiders/pizzaLines';
export * from './for-outsiders/productDescriptionKorvu';

export * from './network/keyCase';
export * from './network/removeNulls';
export * from './store/logError';
export * from './store/logout';

export * from './menu/rules/builderRules';
export * from './menu/rules/bundleAvailability';
export * from './menu/computeNutrition';
export * from './menu/computeWingNutrition';
export * from './menu/legacy/applyMenuHubConfig';
export * from './menu/legacy/mergeNutrition';
export * from './menu/legacy/transformDeals';
export { transformMenuCategories, transformProducts } from './menu/legacy/transformProducts';
export * from './menu/legacy/transformPizzaBuilder';
export * from './menu/legacy/transformWingBuilder';
export * from './menu/menuFilters';
export {
  transformKorvuModifier,
  transformKorvuNutrition,
  transformKorvuOptionTypesToModifierArray,
  transformKorvuOptionValues,
  transformKorvuSlotsToModifierArray,
} from './menu/menuGroups';
export { menuIndex, type MenuIndex } from './menu/menuIndex';
export * from './menu/menuSorts';
export * from './menu/parseGqlId';
export * from './menu/pricing';
export {
  computePizzaPrice as getSelectedPizzaOptions,
  computeWingPrice as getSelectedWingOptions,
} from './menu/pricing';
export * from './menu/productTyping';
export * from './menu/rules/promotionRules';
export * from './menu/quickAddDeals';
export * from './menu/transforms/transformDipToMultipleProducts';
export * from './menu/transforms/transformKorvuAvailability';
export * from './menu/transforms/transformKorvuBundleToDealBuilder';
export { transformKorvuBundleToDealProduct } from './menu/transforms/transformKorvuBundleToDealProduct';
export { transformKorvuCategories, transformKorvuMenu } from './menu/transforms/transformKorvuMenu';
export * from './menu/transforms/transformKorvuPizzaProductToPizzaBuilder';
export { transformKorvuProduct } from './menu/transforms/transformKorvuProduct';
export * from './menu/transforms/transformKorvuProductPizzasAndMelts';
export * from './menu/transforms/transformKorvuProductWings';
export * from './menu/rules/variantExclusions';

export * from './ordering/legacy/areDealStepsCompletedWithRecipes';
export * from './ordering/legacy/bvdBuilderLines';
export { transformBvdCartItemToCartItem, transformBvdCartToCart } from './ordering/legacy/bvdCart';
export * from './ordering/legacy/bvdCartItem';
export * from './ordering/legacy/bvdDescription';
export * from './ordering/legacy/bvdQuantities';
export * from './ordering/lines/cartItemLine';
export * from './ordering/lines/cartItemToInput';
export { transformCartItemToPizzaBuilderState } from './ordering/lines/cartItemToPizza';
export * from './ordering/lines/cartItemToWings';
export * from './ordering/lines/chosenOptions';
export * from './ordering/lines/dealLine';
export * from './ordering/cart/korvuCart';
export * from './ordering/lines/pizzaLine';
export * from './ordering/lines/productLine';
export * from './ordering/lines/wingsLine';
export * from './ordering/wingsOffer';

export { computeBuilderQuantity } from './store/builderLine';
export * from './store/quantitySteps';
