export { CyoPizzaBuilderSkeletonLoaders } from '#/ui/skeletons/CyoPizzaBuilderSkeletonLoaders';
export { InboxSkeletonLoader } from '#/ui/skeletons/InboxSkeletonLoader';
export { MultiStepDealScreenSkeleton } from '#/ui/skeletons/MultiStepDealScreenSkeleton';
export { PizzaInterstitialFooterSkeletonLoaders } from '#/ui/skeletons/PizzaInterstitialFooterSkeletonLoaders';
export { PizzaInterstitialSkeletonLoaders } from '#/ui/skeletons/PizzaInterstitialSkeletonLoaders';
export { RewardsSkeletonLoader } from '#/ui/skeletons/RewardsSkeletonLoader';
export { VellRewardsPointsSkeletonLoader } from '#/ui/skeletons/VellRewardsPointsSkeletonLoader';
