import type { CartItem } from 'client-core';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { getCartItemCount } from '#/features/cart/lines/cartItems';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { useGoBack } from '#/navigation/useGoBack';
import { DownChevron } from '#/ui/icons/arrowsAndChevrons';
import { Typography } from '#/ui/Typography';
import { OrderReviewItem } from './OrderReviewItem';

const ids = testIds.checkout;
const { orderReview } = appCopy.checkout;

/** A collapsible, read-only list of the cart's lines. */
export function OrderReviewSection({ items }: { items?: CartItem[] }) {
  const [isOpen, setIsOpen] = useState(false);
  if (!items) return null;
  const count = getCartItemCount(items);

  return (
    <View testID={ids.orderReviewView}>
      <Pressable
        onPress={() => setIsOpen(!isOpen)}
        aria-expanded={isOpen}
        accessibilityRole="button"
        accessibilityLabel={`${orderReview}, ${count}`}
        accessibilityHint={hints.checkoutScreen.orderReview(count)}
        testID={ids.collapsibleOrderReviewButton}
        style={styles.header}
      >
        <Typography.HeaderTwo>{`${orderReview} (${count})`}</Typography.HeaderTwo>
        <View style={isOpen && styles.up}>
          <DownChevron />
        </View>
      </Pressable>
      {isOpen && <Lines items={items} />}
    </View>
  );
}

function Lines({ items }: { items: CartItem[] }) {
  const { goBack } = useGoBack();
  return (
    <View testID={ids.orderReviewItemsContainer}>
      {items.map((item, index) => (
        <OrderReviewItem
          key={item.cartItemId}
          item={item}
          index={index}
          accessibilityLabel={item.name}
          accessibilityHint={item.name}
          testID={`${item.name}-${ids.orderReviewItem}`}
        />
      ))}
      <Pressable
        onPress={goBack}
        accessibilityRole="button"
        accessibilityLabel={labels.checkoutScreen.backToCartButton}
        accessibilityHint={hints.checkoutScreen.backToCartButton}
        testID={ids.backToCartButton}
        style={({ pressed }) => [styles.back, pressed && styles.pressedBack]}
      >
        <Typography.SmallParagraphBold style={styles.backText}>Back to Cart</Typography.SmallParagraphBold>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  up: { transform: [{ rotate: '180deg' }] },
  back: {
    alignSelf: 'center',
    marginTop: spacing.spaceFour,
    paddingVertical: spacing.spaceTwo,
    paddingHorizontal: spacing.spaceFive,
    borderWidth: 1,
    borderColor: colors.primary.red700,
    borderRadius: 50,
  },
  pressedBack: { backgroundColor: colors.neutral.black100 },
  backText: { color: colors.primary.red700 },
});
