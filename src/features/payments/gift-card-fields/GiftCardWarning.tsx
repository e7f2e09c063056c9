import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { testIds } from '#/foundation/texts/testIds';
import { AlertTriangleSmall } from '#/ui/icons/alertMarks';
import { Typography } from '#/ui/Typography';

/** The reason why a gift card can't pay for this order. */
export type GiftCardFormWarning = { title: string; body: string };

const { container, title: titleId, body: bodyId } = testIds.checkout.giftCard.giftCardWarning;

export function GiftCardWarning({ title, body }: GiftCardFormWarning) {
  return (
    <View testID={container} aria-live="polite" style={styles.row}>
      <AlertTriangleSmall />
      <View style={styles.texts}>
        <Typography.SmallParagraphSemiBold testID={titleId} style={styles.title}>
          {title}
        </Typography.SmallParagraphSemiBold>
        <Typography.HintText testID={bodyId} numberOfLines={2}>
          {body}
        </Typography.HintText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    columnGap: spacing.spaceTwo,
    alignItems: 'center',
    marginBottom: spacing.spaceFour,
    padding: spacing.spaceThree,
    borderRadius: 8,
    backgroundColor: colors.warning.orange300,
  },
  texts: { flex: 1 },
  title: { textTransform: 'uppercase' },
});
