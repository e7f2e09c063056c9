/*
 * Draws a price in a small outlined chip, with a plus sign before the amount. The caller can
 * restyle the chip and its text separately.
 */
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { formatPrice } from '#/foundation/texts/formatPrice';
import { testIds } from '#/foundation/texts/testIds';
import { Typography } from './Typography';

type UpchargeViewProps = {
  /** In cents. */
  upchargePrice: number;
  /**
   * Drops the cents from the text: 1050 is shown as +$10, while 123456 without this flag is shown
   * as +$1,234.56.
   */
  removeDecimal?: boolean;
  styles?: { container?: StyleProp<ViewStyle>; text?: StyleProp<TextStyle> };
  testID?: string;
};

/** The extra price of an option. */
export function UpchargeView({
  upchargePrice,
  removeDecimal = false,
  styles: callerStyles,
  testID = testIds.upchargeBadge,
}: UpchargeViewProps) {
  // The plus sign is fixed text, whatever the amount.
  return (
    <View style={[styles.chip, callerStyles?.container]} testID={testID}>
      <Typography.SmallParagraph style={callerStyles?.text}>
        {`+${formatPrice(upchargePrice, removeDecimal)}`}
      </Typography.SmallParagraph>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { borderRadius: 4, borderWidth: 1, borderColor: colors.neutral.black300, paddingHorizontal: 4 },
});
