import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { formatPrice } from '#/foundation/texts/formatPrice';
import { testIds } from '#/foundation/texts/testIds';
import { Typography } from '#/ui/Typography';

/** A price in cents. */
export function NumericTag({ price }: { price?: number }) {
  return (
    <View style={styles.tag}>
      <Typography.LargeParagraph style={styles.text} testID={testIds.priceTag}>
        {formatPrice(price)}
      </Typography.LargeParagraph>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    alignSelf: 'flex-start',
    paddingHorizontal: 8,
    paddingVertical: 1,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.neutral.black300,
  },
  text: { color: colors.neutral.black800 },
});
