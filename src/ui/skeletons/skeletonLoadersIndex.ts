export { CyoPizzaBuilderSkeletonLoaders } from './CyoPizzaBuilderSkeletonLoaders';
export { InboxSkeletonLoader } from './InboxSkeletonLoader';
export { MultiStepDealScreenSkeleton } from './MultiStepDealScreenSkeleton';
export { PizzaInterstitialFooterSkeletonLoaders } from './PizzaInterstitialFooterSkeletonLoaders';
export { PizzaInterstitialSkeletonLoaders } from './PizzaInterstitialSkeletonLoaders';
export { RewardsSkeletonLoader } from './RewardsSkeletonLoader';
export { VellRewardsPointsSkeletonLoader } from './VellRewardsPointsSkeletonLoader';
