/*
 * Shows the notice on availability above the one on calories, which gets no top margin.
 */
import { View } from 'react-native';
import { CalorieDisclaimer } from '#/ui/CalorieDisclaimer';
import { ProductAvailabilityDisclaimer } from '#/ui/ProductAvailabilityDisclaimer';

export const LineupFooterComponent = () => (
  <View>
    <ProductAvailabilityDisclaimer />
    <CalorieDisclaimer marginTop={0} />
  </View>
);
