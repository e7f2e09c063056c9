import { StyleSheet, View } from 'react-native';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { TextArea } from '#/ui/TextArea';
import { Typography } from '#/ui/Typography';

export type DeliveryInstructionsProps = {
  deliveryInstructions: string;
  setDeliveryInstructions: (text: string) => void;
};

const MAX_LENGTH = 40;
const { deliveryInstructionHeader, deliveryInstructions: label, inputHintText } = appCopy.checkout.delivery;

/** The field for delivery instructions. */
export function DeliveryInstructions({
  deliveryInstructions,
  setDeliveryInstructions,
}: DeliveryInstructionsProps) {
  return (
    <View style={styles.section}>
      <Typography.HeadlineOneSemiBold>{deliveryInstructionHeader}</Typography.HeadlineOneSemiBold>
      <TextArea
        label={label}
        hintText={inputHintText}
        value={deliveryInstructions.replace(/[\n\0]/g, '').slice(0, MAX_LENGTH)}
        onChangeText={setDeliveryInstructions}
        maxLength={MAX_LENGTH}
        accessibilityLabel={labels.checkoutScreen.deliveryInstructions}
        accessibilityHint={hints.checkoutScreen.deliveryInstructions}
        testID={testIds.checkout.deliveryInstructions}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { rowGap: spacing.spaceThree },
});
