export { appConfigs, networkConfig } from '#/foundation/appConfigs';
export { cartButtonScreenWhitelist } from '#/foundation/cartButtonScreenWhitelist';
export { colors } from '#/foundation/colors';
export { appCopy } from '#/foundation/copy';
export {
  CustomerInfoSchema,
  FORMATTED_PHONE_NUMBER_LENGTH,
  UNFORMATTED_PHONE_NUMBER_MAX_LENGTH,
} from '#/foundation/customerInfoForm';
export {
  deliveryAddressForm,
  deliveryAddressRegex,
  DeliveryAddressSchema,
} from '#/foundation/deliveryAddressForm';
export { featureFlags } from '#/foundation/featureFlags';
export { FsClasses } from '#/foundation/fsClasses';
export { gifs } from '#/foundation/gifs';
export {
  giftCardForm,
  isThirdPartyGiftCardRegex,
  legacyGiftCardRegex,
  legacyGiftCardSchema,
  thirdPartyGiftCardRegex,
  thirdPartyGiftCardSchema,
} from '#/foundation/giftCardForm';
export { hints } from '#/foundation/hints';
export { defaultAppContent, images } from '#/foundation/images';
export { labels } from '#/foundation/labels';
export { legalese } from '#/foundation/legalese';
export { defaultCategoryConfig, supportedCategories } from '#/foundation/menuCategories';
export { shadows } from '#/foundation/shadows';
export { beaconIds, medalliaSurveyIds, modals, screenNames } from '#/foundation/smallTables';
export { spacing } from '#/foundation/spacing';
export {
  stateAbbreviations,
  stateNamesAndAbbreviations,
  states,
  statesHash,
  statesHashInverted,
} from '#/foundation/states';
export { tactile } from '#/foundation/tactile';
export { testIds } from '#/foundation/testIds';
export { variables } from '#/foundation/variables';
export { videos } from '#/foundation/videos';
export { appStoreLinks, webViewLinks } from '#/foundation/webViewLinks';
