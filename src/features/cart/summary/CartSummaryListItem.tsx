import { StyleSheet, View } from 'react-native';
import { spacing } from '#/foundation/look/spacing';
import { hints } from '#/foundation/texts/hints';
import { testIds } from '#/foundation/texts/testIds';
import { Typography } from '#/ui/Typography';

type CartSummaryListItemProps = { title: string; value: string; subText?: string };

/** A row with the name and amount of a cost. */
export function CartSummaryListItem({ title, value, subText }: CartSummaryListItemProps) {
  const { itemTitle, itemValue } = testIds.cart.summarySection;
  return (
    <View style={styles.row}>
      <View style={styles.title}>
        <Typography.LargeParagraph
          accessibilityRole="text"
          accessibilityLabel={title}
          accessibilityHint={hints.checkoutScreen.itemTitle(title)}
          testID={itemTitle(title)}
        >
          {title}
        </Typography.LargeParagraph>
        {subText && <Typography.HintTextItalic>{subText}</Typography.HintTextItalic>}
      </View>
      <Typography.LargeParagraphSemiBold
        accessibilityRole="text"
        accessibilityLabel={value}
        accessibilityHint={hints.checkoutScreen.itemValue(title, value)}
        testID={itemValue(title)}
      >
        {value}
      </Typography.LargeParagraphSemiBold>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', columnGap: spacing.spaceTwo },
  title: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: spacing.spaceTwo,
  },
});
