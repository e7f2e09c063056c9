/** The components of ordering that screens share. */
export { CartButton } from '#/features/cart/CartButton';
export {
  CardTypeMap,
  chooseCardVariant,
  isHalfCardVariantGuard,
  isMediumCardVariantGuard,
  isPickerVariant,
} from '#/features/menu/chooseCardVariant';
export { DrinksItem } from '#/features/menu/DrinksItem';
export { DrinksMenuSection } from '#/features/menu/DrinksMenuSection';
export { FooterSeeAll } from '#/features/menu/FooterSeeAll';
export { MenuBanner } from '#/features/menu/MenuBanner';
export { MenuCategoryBar } from '#/features/menu/MenuCategoryBar';
export { MenuHubTitleBar } from '#/features/menu/MenuHubTitleBar';
export { HalfCardVariants, MediumCardVariants } from '#/features/menu/menuHubRecords';
export { MiniCard } from '#/features/menu/MiniCard';
export { NumericTag } from '#/features/menu/NumericTag';
export { CategoryButton } from '#/ui/CategoryButton';
