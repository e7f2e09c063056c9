import customerSelectors from '#/state/customerSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { VellRewardsUnauthenticatedScreen } from './guest/VellRewardsUnauthenticatedScreen';
import { VellRewardsScreen } from './rewards/VellRewardsScreen';

/** Shows the loyalty screen for guests or for members, and switches when a guest signs in. */
export function VellRewardsRoute() {
  const isGuest = useAppSelector(customerSelectors.isGuestSelector);
  return isGuest ? <VellRewardsUnauthenticatedScreen /> : <VellRewardsScreen />;
}
