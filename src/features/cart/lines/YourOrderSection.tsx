import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OneProductDeal } from '#/features/deals/list/OneProductDeal';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { useHasPassed } from '#/state/useHasPassed';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { Typography } from '#/ui/Typography';
import { getCartItemCount } from './cartItems';
import { useCartScreenController } from '../CartScreenProvider';
import { CartItemInterstitial } from './CartItemInterstitial';
import { OrderWarnings } from './OrderWarnings';
import { YourOrderItem } from './YourOrderItem';

/** The lines of the order. */
export function YourOrderSection() {
  const { cartHasItems, handleAddMoreFoodPress, yourOrderActions, editedOneProductDeal } =
    useCartScreenController();
  const { finalDeleteLoading, updateCartLoading } = yourOrderActions;
  const [height, setHeight] = useState(0);

  return (
    <View testID={testIds.cart.yourOrderSectionContainer} style={styles.section}>
      {finalDeleteLoading || updateCartLoading ? (
        // As high as the lines, so that the content below doesn't move.
        <View style={{ minHeight: height }}>
          <YourOrderSectionLoading isClearing={finalDeleteLoading} />
        </View>
      ) : (
        <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
          <YourOrderSectionHeaderAndItems />
        </View>
      )}
      <Button
        title={cartHasItems ? appCopy.cart.addMoreFood : appCopy.cart.goToMenu}
        buttonType={ButtonType.Primary}
        smallHeight
        onPress={handleAddMoreFoodPress}
        containerStyle={styles.button}
        accessibilityLabel={labels.cart.addMoreFoodButton}
        accessibilityHint={hints.cart.addMoreFoodButton}
        testID={testIds.cart.addMoreFoodButton}
      />
      <CartItemInterstitial />
      <OneProductDeal {...editedOneProductDeal} />
    </View>
  );
}

export default YourOrderSection;

/** Replaces the lines while the cart changes. If that takes long, the lines are shown again. */
function YourOrderSectionLoading({ isClearing }: { isClearing: boolean }) {
  const isLong = useHasPassed(3000);

  return (
    <View
      aria-live="polite"
      testID={isClearing ? testIds.cart.clearingCart : testIds.cart.updatingCart}
      style={styles.replacement}
    >
      {isLong ? (
        <View style={styles.waiting}>
          <YourOrderSectionHeaderAndItems />
        </View>
      ) : (
        <Typography.HeaderTwo accessibilityRole="header">{appCopy.cart.yourOrder}</Typography.HeaderTwo>
      )}
      <View style={[styles.loading, isLong && StyleSheet.absoluteFill]}>
        <View style={[styles.message, isLong && shadows.blackShadowSmallLight]}>
          <Typography.LargeParagraph>{`${isClearing ? 'Clearing' : 'Updating'} Cart`}</Typography.LargeParagraph>
          <CustomSpinner />
        </View>
      </View>
    </View>
  );
}

function YourOrderSectionHeaderAndItems() {
  const { cartHasItems, cartItems, setEditCartItem } = useCartScreenController();
  const count = getCartItemCount(cartItems);
  return (
    <View style={styles.lines}>
      {cartHasItems && (
        <Typography.HeaderTwo
          accessibilityRole="header"
          accessibilityLabel={`${appCopy.cart.yourOrder}, ${count}`}
          accessibilityHint={hints.cart.yourOrder(count)}
          testID={testIds.cart.yourOrderHeader}
        >
          {`${appCopy.cart.yourOrder} (${count})`}
        </Typography.HeaderTwo>
      )}
      <OrderWarnings />
      <View testID={testIds.cart.orderSectionFlatList} style={styles.list}>
        {cartItems.map((item, index) => (
          <YourOrderItem
            key={item.cartItemId}
            item={item}
            index={index}
            onEditCartItem={setEditCartItem}
            accessibilityLabel={item.name}
            accessibilityHint={item.name}
            testID={testIds.cart.orderItem(item.name)}
          />
        ))}
        {!cartHasItems && <EmptyCartMessage />}
      </View>
    </View>
  );
}

function EmptyCartMessage() {
  const { title, subtitle } = appCopy.cart.emptyMessage;
  return (
    <View testID={testIds.cart.cartEmptyMessage} style={styles.empty}>
      <Typography.HeaderThree>{title}</Typography.HeaderThree>
      <Typography.LargeParagraph style={styles.subtitle}>{subtitle}</Typography.LargeParagraph>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: 25, paddingVertical: spacing.spaceFive, rowGap: spacing.spaceFive },
  button: { alignSelf: 'center' },
  replacement: { flexGrow: 1 },
  loading: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  message: {
    alignItems: 'center',
    rowGap: 20,
    padding: spacing.spaceFive,
    borderRadius: 12,
    backgroundColor: colors.neutralUtility.white,
  },
  lines: { rowGap: spacing.spaceFour },
  list: { rowGap: spacing.spaceFive },
  waiting: { opacity: 0.5, pointerEvents: 'none' },
  empty: { alignItems: 'center', rowGap: spacing.spaceTwo, paddingVertical: spacing.spaceFour },
  subtitle: { color: colors.neutral.black700 },
});
