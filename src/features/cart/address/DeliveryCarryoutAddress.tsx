/*
 * Shows the two parts of an address as separate paragraphs, in a view that carries the masking
 * class. An empty part is dropped, so it leaves no blank line.
 */
import { StyleSheet, View } from 'react-native';
import { FsClasses } from '#/foundation/reporting/fsClasses';
import { Typography } from '#/ui/Typography';

type DeliveryCarryoutAddressProps = {
  formattedAddress: { address: string; cityStatePostalCode: string };
  /**
   * Applies to the text within each line, not to the position of the view.
   */
  centered?: boolean;
};

export function DeliveryCarryoutAddress({
  formattedAddress,
  centered = false,
}: DeliveryCarryoutAddressProps) {
  const { address, cityStatePostalCode } = formattedAddress;
  return (
    <View fsClass={FsClasses.mask}>
      {[address, cityStatePostalCode].filter(Boolean).map((line) => (
        <Typography.SmallParagraph key={line} style={centered && styles.centered}>
          {line}
        </Typography.SmallParagraph>
      ))}
    </View>
  );
}

export default DeliveryCarryoutAddress;

const styles = StyleSheet.create({ centered: { textAlign: 'center' } });
