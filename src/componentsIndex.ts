/** The shared components, for screens. */
export * from '#/orderingComponentsIndex';
export * from '#/ui/CommonComponents';
export * from '#/ui/disclaimersIndex';
export * from '#/ui/icons/Icons';
export * from '#/ui/skeletonLoadersIndex';
