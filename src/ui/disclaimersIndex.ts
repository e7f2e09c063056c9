export { CalorieDisclaimer } from './CalorieDisclaimer';
export { ProductAvailabilityDisclaimer } from './ProductAvailabilityDisclaimer';
