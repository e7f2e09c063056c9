/** The shared components, for screens. */
export * from '#/features/account/landingComponentsIndex';
export { SignInWallComponents } from '#/features/account/SignInWallComponents';
export { LocalizationComponents } from '#/features/localization/LocalizationComponents';
export { ProductInterstitial } from '#/features/product-options/ProductInterstitial';
export * from '#/orderingComponentsIndex';
export * from '#/shell/components/shellComponentsIndex';
export * from '#/ui/CommonComponents';
export * from '#/ui/disclaimersIndex';
export * from '#/ui/icons/Icons';
export * from '#/ui/skeletons/skeletonLoadersIndex';
