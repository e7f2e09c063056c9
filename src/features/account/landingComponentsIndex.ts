export { FullBackground } from './FullBackground';
export { ProfileButton } from './ProfileButton';
export { SignInOrJoinVellRewardsButton } from './SignInOrJoinVellRewardsButton';
export { VellRewardsButton } from './VellRewardsButton';
