/** The card of a product, and the variants that it comes in. */
export { HalfCardVariants, MediumCardVariants } from '#/features/product-cards/menuHubRecords';
export * from '#/features/product-cards/chooseCardVariant';
export { MenuCard } from '#/features/product-cards/MenuCard';
