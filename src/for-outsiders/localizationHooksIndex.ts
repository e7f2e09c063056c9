/** Both ways to a store's menu. */
export { useCarryoutLocalization } from '#/features/localization/carryout/useCarryoutLocalization';
export { useDeliveryLocalization } from '#/features/localization/delivery/useDeliveryLocalization';
