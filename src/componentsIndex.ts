/** The shared components, for screens. */
export * from '#/for-outsiders/landingComponentsIndex';
export { SignInWallComponents } from '#/for-outsiders/SignInWallComponents';
export { LocalizationComponents } from '#/for-outsiders/LocalizationComponents';
export { ProductInterstitial } from '#/features/product-options/ProductInterstitial';
export * from '#/orderingComponentsIndex';
export * from '#/for-outsiders/shellComponentsIndex';
export * from '#/for-outsiders/CommonComponents';
export * from '#/for-outsiders/disclaimersIndex';
export * from '#/ui/icons/Icons';
export * from '#/for-outsiders/skeletonLoadersIndex';
