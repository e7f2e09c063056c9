export * from '#/for-outsiders/pizzaBuilderUtils';
export { analyticsUtils } from '#/foundation/reporting/analyticsUtils';
export * from '#/foundation/forms/cardNumbers';
export * from '#/for-outsiders/cardNumbers';
export { getItemsForCategory } from '#/for-outsiders/categoryItems';
export * from '#/for-outsiders/chance';
export { generateTipCopy } from '#/foundation/texts/generateTipCopy';
export { getMostRecentOrder } from '#/foundation/getMostRecentOrder';
export * from '#/foundation/products/itemDescriptions';
export { nativeModals } from '#/for-outsiders/nativeModals';
export { convertNutritionToString, flattenNutrition } from '#/foundation/products/nutritionText';
export { orderBySingleOrder } from '#/foundation/orderBySingleOrder';
export { osType } from '#/foundation/osType';
export * from '#/foundation/products/productPrice';
export * from '#/foundation/products/productUtils';
export {
  createScheduleAheadTime,
  getMaximumAndMinimumDate,
  getMaximumAndMinimumTimeForDate,
  getScheduleAheadDateString,
  getShouldPromptScheduleAhead,
} from '#/foundation/stores/scheduleAhead';
export * from '#/foundation/products/soldOutMessage';
export { storage } from '#/foundation/storage';
export {
  convertDurationToMs,
  formatTime,
  getNextOpeningTime,
  isStoreOpen,
} from '#/foundation/stores/storeHours';
export type { OpeningAndClosingInfo } from '#/foundation/stores/storeHours';
export * from '#/foundation/stores/storeMap';
export * from '#/foundation/stores/storeStatus';
export { stringUtils } from '#/foundation/texts/stringUtils';
export { stripClassFromItemId } from '#/foundation/products/stripClassFromItemId';
export { triggerMutationWrapper } from '#/foundation/triggerMutationWrapper';
export { truncateText } from '#/for-outsiders/truncateText';
export * from '#/foundation/vellRewardsPoints';
export { versionString } from '#/foundation/texts/versionString';
