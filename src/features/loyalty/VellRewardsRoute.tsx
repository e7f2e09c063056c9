import customerSelectors from '#/state/customerSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { VellRewardsUnauthenticatedScreen } from './guest/VellRewardsUnauthenticatedScreen';
import { VellRewardsScreen } from './rewards/VellRewardsScreen';

/** A guest who signs in or joins here sees the points next, without leaving. */
export function VellRewardsRoute() {
  const isGuest = useAppSelector(customerSelectors.isGuestSelector);
  return isGuest ? <VellRewardsUnauthenticatedScreen /> : <VellRewardsScreen />;
}
