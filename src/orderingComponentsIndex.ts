/** The components of ordering that screens share. */
export { CartButton } from '#/features/cart/CartButton';
export { CartComponents } from '#/features/cart/CartComponents';
export {
  CardTypeMap,
  chooseCardVariant,
  isHalfCardVariantGuard,
  isMediumCardVariantGuard,
  isPickerVariant,
} from '#/features/product-cards/chooseCardVariant';
export { DrinksItem } from '#/features/product-cards/DrinksItem';
export { DrinksMenuSection } from '#/features/menu/DrinksMenuSection';
export { FooterSeeAll } from '#/features/menu/FooterSeeAll';
export { MenuBanner } from '#/features/menu/banner/MenuBanner';
export { MenuCategoryBar } from '#/features/menu/MenuCategoryBar';
export { MenuHubTitleBar } from '#/features/menu/MenuHubTitleBar';
export { HalfCardVariants, MediumCardVariants } from '#/features/menu/hub/menuHubRecords';
export { MiniCard } from '#/features/product-cards/MiniCard';
export { NumericTag } from '#/features/product-cards/NumericTag';
export { CategoryButton } from '#/ui/CategoryButton';
