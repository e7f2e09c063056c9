/** The components of ordering that screens share. */
export { CartButton } from '#/features/cart/button/CartButton';
export { CartComponents, GiftCardForm } from '#/for-outsiders/CartComponents';
export { CartItemInterstitial } from '#/features/cart/lines/CartItemInterstitial';
export {
  CardTypeMap,
  chooseCardVariant,
  isHalfCardVariantGuard,
  isMediumCardVariantGuard,
  isPickerVariant,
} from '#/features/product-cards/chooseCardVariant';
export { DrinksItem } from '#/features/product-cards/DrinksItem';
export { DrinksMenuSection } from '#/for-outsiders/DrinksMenuSection';
export { FooterSeeAll } from '#/features/menu/FooterSeeAll';
export { MenuBanner } from '#/features/menu/banner/MenuBanner';
export { MenuCategoryBar } from '#/features/menu/MenuCategoryBar';
export { MenuHubTitleBar } from '#/features/menu/hub/MenuHubTitleBar';
export { HalfCardVariants, MediumCardVariants } from '#/features/product-cards/menuHubRecords';
export { MiniCard } from '#/features/product-cards/MiniCard';
export { NumericTag } from '#/features/product-cards/parts/NumericTag';
export { TipEtiquetteSection } from '#/features/checkout/tip/TipEtiquetteSection';
export { CategoryButton } from '#/ui/CategoryButton';
export { UpgradeToggle } from '#/features/product-options/UpgradeToggle';
export { LockedModifiersSection } from '#/features/builder-parts/LockedModifiersSection';
export { CarryoutDeliveryETA } from '#/features/order-status/CarryoutDeliveryETA';
export { DeliverToDetails } from '#/features/order-status/DeliverToDetails';
export { OrderConfirmationActionSheet } from '#/features/order-status/OrderConfirmationActionSheet';
export { OrderDetailsSection } from '#/features/order-status/OrderDetailsSection';
export { OrderItemDetails } from '#/features/order-status/OrderItemDetails';
export { RestaurantDetails } from '#/features/order-status/RestaurantDetails';
export { CheckBoxWrapper, LightExtraSelectorContainer } from '#/ui/CheckboxWithTitle';
export { FeaturedMarqueeCard } from '#/features/menu/marquee/FeaturedMarqueeCard';
export { LineupFooterComponent } from '#/features/deals/lineup/LineupFooterComponent';
export { LineupProductCard } from '#/features/deals/lineup/LineupProductCard';
export { MenuCard } from '#/features/product-cards/MenuCard';
export { DealBuilderHeader } from '#/features/deals/builder/DealBuilderHeader';
export { DealBuilderItem } from '#/features/deals/builder/DealBuilderItem';
export { DealInterstitial } from '#/for-outsiders/DealInterstitial';
export { BuilderHeaderCancelButton as BuildlerHeaderCancelButton } from '#/features/builder-parts/BuilderHeaderCancelButton';
export { PizzaHeader } from '#/features/pizza-builder/PizzaHeader';
export { CheeseSelector } from '#/features/pizza-builder/rows/CheeseSelector';
export { CrustSelector } from '#/features/pizza-builder/rows/CrustSelector';
export { ModifierSideSelectionModal } from '#/features/pizza-builder/rows/ModifierSideSelectionModal';
export { PizzaSizeSelector } from '#/features/pizza-builder/rows/PizzaSizeSelector';
export { SauceSelector } from '#/features/pizza-builder/rows/SauceSelector';
export { ToppingsSelector } from '#/features/pizza-builder/rows/ToppingsSelector';
export { SpecialInstructions } from '#/features/pizza-builder/SpecialInstructions';
export { CircleSpinAnimated } from '#/features/loyalty/rewards/CircleSpinAnimated';
export { RewardsAnimatedList } from '#/features/loyalty/rewards/RewardsAnimatedList';
export { UpcomingVellRewardsItem } from '#/features/loyalty/rewards/UpcomingVellRewardsItem';
export { VellRewardsAuthenticatedContent } from '#/features/loyalty/rewards/VellRewardsAuthenticatedContent';
export { VellRewardsAuthenticatedHeader } from '#/features/loyalty/rewards/VellRewardsAuthenticatedHeader';
export { VellRewardsInboxCard } from '#/features/loyalty/inbox/VellRewardsInboxCard';
export { VellRewardsQuestionsSection } from '#/features/loyalty/VellRewardsQuestionsSection';
export { VellRewardsUpNextReward } from '#/features/loyalty/rewards/VellRewardsUpNextReward';
export { DescriptionText } from '#/features/product-options/DescriptionText';
export { InterstitialWithOptions } from '#/features/product-options/InterstitialWithOptions';
export { PastaInterstitial } from '#/features/product-options/PastaInterstitial';
export { WingsDipsSelector } from '#/features/wings/rows/WingsDipsSelector';
export { WingSauceSelector } from '#/features/wings/rows/WingSauceSelector';
export { WingSizeSelector } from '#/features/wings/rows/WingSizeSelector';
export { WingStyleSelector } from '#/features/wings/rows/WingStyleSelector';
export { WingsBuilderHeader } from '#/features/wings/WingsBuilderHeader';
