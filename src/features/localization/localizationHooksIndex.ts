/** Both ways to a store's menu. */
export { useCarryoutLocalization } from './carryout/useCarryoutLocalization';
export { useDeliveryLocalization } from './delivery/useDeliveryLocalization';
