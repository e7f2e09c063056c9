import { StyleSheet, View } from 'react-native';
import { OneProductDeal } from '#/features/deals/list/OneProductDeal';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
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
  const { cartHasItems, handleAddMoreFoodPress, editedOneProductDeal } = useCartScreenController();

  return (
    <View testID={testIds.cart.yourOrderSectionContainer} style={styles.section}>
      <OrderLines />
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

/** While they change, the lines stay where they are under the customer's eye, and take no press. */
function OrderLines() {
  const { cartHasItems, cartItems, setEditCartItem, yourOrderActions } = useCartScreenController();
  const { finalDeleteLoading, isSettling, updateCartLoading } = yourOrderActions;
  const isChanging = finalDeleteLoading || updateCartLoading;
  const count = getCartItemCount(cartItems);

  return (
    <View style={styles.lines}>
      <View style={styles.header}>
        {cartHasItems && (
          <Typography.HeaderTwo
            accessibilityRole="header"
            accessibilityLabel={`${appCopy.cart.yourOrder}, ${count}`}
            accessibilityHint={hints.cart.yourOrder(count)}
            testID={testIds.cart.yourOrderHeader}
          >
            {isChanging ? appCopy.cart.yourOrder : `${appCopy.cart.yourOrder} (${count})`}
          </Typography.HeaderTwo>
        )}
        {isChanging && <Changing isClearing={finalDeleteLoading} />}
      </View>
      <View style={[styles.lines, isSettling && styles.untouchable, isChanging && styles.changing]}>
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
          {!cartHasItems && !isChanging && <EmptyCartMessage />}
        </View>
      </View>
    </View>
  );
}

const Changing = ({ isClearing }: { isClearing: boolean }) => (
  <View testID={isClearing ? testIds.cart.clearingCart : testIds.cart.updatingCart} style={styles.change}>
    <Typography.SmallParagraph>{`${isClearing ? 'Clearing' : 'Updating'} Cart`}</Typography.SmallParagraph>
    <CustomSpinner />
  </View>
);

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
  lines: { rowGap: spacing.spaceFour },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  change: { flexDirection: 'row', alignItems: 'center', columnGap: spacing.spaceTwo },
  list: { rowGap: spacing.spaceFive },
  untouchable: { pointerEvents: 'none' },
  changing: { opacity: 0.5, pointerEvents: 'none' },
  empty: { alignItems: 'center', rowGap: spacing.spaceTwo, paddingVertical: spacing.spaceFour },
  subtitle: { color: colors.neutral.black700 },
});
