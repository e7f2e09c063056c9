export { FullBackground } from '#/features/account/FullBackground';
export { ProfileButton } from './ProfileButton';
export { SignInOrJoinVellRewardsButton } from '#/features/account/SignInOrJoinVellRewardsButton';
export { VellRewardsButton } from './VellRewardsButton';
