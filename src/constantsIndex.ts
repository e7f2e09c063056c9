export { appConfigs } from '#/foundation/settings/appConfigs';
export { cartButtonScreenWhitelist } from '#/foundation/settings/cartButtonScreenWhitelist';
export { colors } from '#/foundation/look/colors';
export { appCopy } from '#/foundation/texts/copy';
export {
  CustomerInfoSchema,
  FORMATTED_PHONE_NUMBER_LENGTH,
  UNFORMATTED_PHONE_NUMBER_MAX_LENGTH,
} from '#/foundation/forms/customerInfoForm';
export {
  deliveryAddressForm,
  deliveryAddressRegex,
  DeliveryAddressSchema,
} from '#/foundation/forms/deliveryAddressForm';
export { featureFlags } from '#/foundation/settings/featureFlags';
export { FsClasses } from '#/foundation/reporting/fsClasses';
export { gifs } from '#/foundation/look/gifs';
export {
  giftCardForm,
  isThirdPartyGiftCardRegex,
  legacyGiftCardRegex,
  legacyGiftCardSchema,
  thirdPartyGiftCardRegex,
  thirdPartyGiftCardSchema,
} from '#/for-outsiders/giftCardForm';
export { hints } from '#/foundation/texts/hints';
export { images } from '#/foundation/look/images';
export { labels } from '#/foundation/texts/labels';
export { legalese } from '#/foundation/texts/legalese';
export { defaultCategoryConfig, supportedCategories } from '#/foundation/products/menuCategories';
export { shadows } from '#/foundation/look/shadows';
export { medalliaSurveyIds } from '#/foundation/settings/medalliaSurveyIds';
export {
  beaconIds,
  defaultAppContent,
  modals,
  networkConfig,
  screenNames,
} from '#/for-outsiders/smallTables';
export { spacing } from '#/foundation/look/spacing';
export { stateAbbreviations, stateNamesAndAbbreviations, states } from '#/for-outsiders/states';
export { statesHash, statesHashInverted } from '#/foundation/forms/states';
export { tactile } from '#/foundation/tactile';
export { testIds } from '#/foundation/texts/testIds';
export { variables } from '#/foundation/settings/variables';
export { videos } from '#/foundation/look/videos';
export { appStoreLinks, webViewLinks } from '#/foundation/settings/webViewLinks';
