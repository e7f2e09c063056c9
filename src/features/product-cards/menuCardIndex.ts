/** The card of a product, and the variants that it comes in. */
export { HalfCardVariants, MediumCardVariants } from './menuHubRecords';
export * from './chooseCardVariant';
export { MenuCard } from './MenuCard';
