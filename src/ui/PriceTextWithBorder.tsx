import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { appCopy } from '#/foundation/texts/copy';
import { formatPrice } from '#/foundation/texts/formatPrice';
import { Typography } from './Typography';

type PriceTextWithBorderProps = {
  /** An amount in cents, or a text that is shown unchanged. */
  price: number | string;
  testID?: string;
  useStartingAtPricePrefix?: boolean;
};

export function PriceTextWithBorder({
  price,
  testID,
  useStartingAtPricePrefix = false,
}: PriceTextWithBorderProps) {
  const prefix = useStartingAtPricePrefix ? appCopy.menu.deals.useStartingAtPricePrefixCopy : '';
  return (
    <View style={[styles.row, useStartingAtPricePrefix && styles.rowWithPrefix]}>
      <View style={[styles.chip, useStartingAtPricePrefix ? styles.wideChip : styles.narrowChip]}>
        <Typography.SmallParagraph style={styles.text} testID={testID}>
          {prefix + (typeof price === 'number' ? formatPrice(price) : price)}
        </Typography.SmallParagraph>
      </View>
      {useStartingAtPricePrefix && <View style={styles.rest} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  rowWithPrefix: { marginTop: 10 },
  chip: { borderWidth: 1, borderColor: colors.neutral.black300, borderRadius: 4, alignItems: 'center' },
  narrowChip: { minWidth: 60, paddingHorizontal: 4 },
  // Wide enough to keep its text on one line in narrow windows.
  wideChip: { flex: 1, minWidth: 140 },
  rest: { flex: 2 },
  text: { color: colors.neutral.black800, lineHeight: 19, textAlign: 'center' },
});
