export { CalorieDisclaimer } from '#/ui/CalorieDisclaimer';
export { ProductAvailabilityDisclaimer } from '#/ui/ProductAvailabilityDisclaimer';
