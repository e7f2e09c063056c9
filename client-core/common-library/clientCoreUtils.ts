/* Transforms and helpers. */
export * from './network/snakeToCamel';
export * from './store/logError';
export * from './store/logout';

export * from './menu/builderRules';
export * from './menu/bundleAvailability';
export * from './menu/computeNutrition';
export * from './menu/computeWingNutrition';
export * from './menu/decrement';
export * from './menu/increment';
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
export * from './menu/pricing';
export {
  computePizzaPrice as getSelectedPizzaOptions,
  computeWingPrice as getSelectedWingOptions,
} from './menu/pricing';
export * from './menu/productTyping';
export * from './menu/promotionRules';
export * from './menu/quickAddDeals';
export * from './menu/recordConverters';
export * from './menu/transformDipToMultipleProducts';
export * from './menu/transformKorvuAvailability';
export * from './menu/transformKorvuBundleToDealBuilder';
export { transformKorvuBundleToDealProduct } from './menu/transformKorvuBundleToDealProduct';
export { transformKorvuCategories, transformKorvuMenu } from './menu/transformKorvuMenu';
export * from './menu/transformKorvuPizzaProductToPizzaBuilder';
export { transformKorvuProduct } from './menu/transformKorvuProduct';
export * from './menu/transformKorvuProductPizzasAndMelts';
export * from './menu/transformKorvuProductWings';
export * from './menu/variantExclusions';

export * from './ordering/bvdBuilderLines';
export { transformBvdCartItemToCartItem, transformBvdCartToCart } from './ordering/bvdCart';
export * from './ordering/bvdCartItem';
export * from './ordering/bvdDescription';
export * from './ordering/bvdQuantities';
export * from './ordering/cartItemLine';
export * from './ordering/cartItemToInput';
export * from './ordering/cartItemToPizza';
export * from './ordering/cartItemToWings';
export * from './ordering/dealLine';
export * from './ordering/isType';
export * from './ordering/korvuCart';
export { productDescriptionKorvu } from './ordering/lineDescription';
export * from './ordering/pizzaLine';
export * from './ordering/productLine';
export * from './ordering/stepSelection';
export * from './ordering/wingsLine';
export * from './ordering/wingsOffer';

export { computeBuilderQuantity } from './store/builderLine';
