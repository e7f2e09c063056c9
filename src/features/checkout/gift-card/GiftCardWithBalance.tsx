import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { PaymentMethods } from '#/foundation/paymentMethods';
import { formatPrice } from '#/foundation/texts/formatPrice';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import checkoutSelectors from '#/state/checkoutSelectors';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import { BrevaroLogoColored } from '#/ui/icons/BrevaroLogoColored';
import { Typography } from '#/ui/Typography';
import { type AppliedGiftCard, removeGiftCard } from '../checkoutStateSlice';
import { amountToCover } from './amountToCover';

const ids = testIds.checkout.giftCard;

/** The applied gift card, with its remaining balance. */
export function GiftCardWithBalance({ appliedGiftCard }: { appliedGiftCard: AppliedGiftCard }) {
  const dispatch = useCustomDispatch();
  const amount = useAppSelector(amountToCover);
  const isPlacingOrder = useAppSelector(checkoutSelectors.isPlacingOrderSelector);
  const { balance, lastFour } = appliedGiftCard;

  return (
    <Animated.View entering={FadeIn} testID={ids.appliedGiftCart} style={styles.row}>
      <View style={styles.logo}>
        <BrevaroLogoColored mode="dark" />
      </View>
      <View style={styles.details}>
        <View style={styles.name}>
          <Typography.SmallParagraphSemiBold>{PaymentMethods.GiftCard}</Typography.SmallParagraphSemiBold>
          <Typography.SmallParagraph testID={ids.appliedGiftCardLastFourText}>
            {lastFour}
          </Typography.SmallParagraph>
        </View>
        <Typography.HintText testID={ids.appliedGiftCardAppliedBalanceText}>
          {`Amount applied: ${formatPrice(amount)}`}
        </Typography.HintText>
        <Typography.HintText testID={ids.appliedGiftCardRemainingBalanceText}>
          {`Remaining balance: ${formatPrice(balance - amount)}`}
        </Typography.HintText>
      </View>
      <Pressable
        onPress={() => dispatch(removeGiftCard())}
        disabled={isPlacingOrder}
        hitSlop={spacing.spaceThree}
        accessibilityRole="button"
        accessibilityLabel={labels.checkout.giftCard.removeGiftCardButton}
        accessibilityHint={hints.checkout.giftCard.removeGiftCardButton(lastFour)}
        testID={ids.removeGiftCardButton}
      >
        <Typography.SmallParagraphSemiBold style={styles.remove}>Remove</Typography.SmallParagraphSemiBold>
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', columnGap: spacing.spaceThree },
  logo: {
    padding: spacing.spaceTwo,
    borderRadius: 6,
    backgroundColor: colors.neutralUtility.black,
  },
  details: { flex: 1 },
  name: { flexDirection: 'row', columnGap: spacing.spaceTwo },
  remove: { color: colors.primary.red700 },
});
