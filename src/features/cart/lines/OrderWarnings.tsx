import { StyleSheet, View } from 'react-native';
import { spacing } from '#/foundation/look/spacing';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { openScreen } from '#/navigation/navigationRef';
import appStateSelectors from '#/state/appStateSelectors';
import { setItemsRemovedFromCart } from '#/state/appStateSlice';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import { Typography } from '#/ui/Typography';
import { CartWarning } from './CartWarning';

/** Warns of items that had to be removed for a new store, and of an incomplete lineup deal. */
export function OrderWarnings() {
  const dispatch = useCustomDispatch();
  const removedItems = useAppSelector(appStateSelectors.itemsRemovedFromCartSelector);
  const isLineupReady = useAppSelector(orderSelectors.lineupReadySelector);
  const hasOneLineupItem = useAppSelector(orderSelectors.cartOnlyHasSingleLineupItemSelector);
  const { cartWarning, lineupAlert } = appCopy.cart;

  return (
    <>
      {removedItems && (
        <CartWarning
          warning={`${cartWarning.itemsRemovedFromYourCart}:`}
          onClose={() => dispatch(setItemsRemovedFromCart())}
          testID={testIds.cart.cartWarning.cartWarningMessage}
        >
          <View style={styles.names}>
            {removedItems.map((name, index) => (
              <Typography.SmallParagraph key={index}>{name}</Typography.SmallParagraph>
            ))}
          </View>
        </CartWarning>
      )}
      {!isLineupReady && hasOneLineupItem && (
        <CartWarning
          hideCloseButton
          warning={lineupAlert.lineupMinimumDescriptionSingleItem}
          redBoldWarning={lineupAlert.addItem}
          onWarningPress={() => openScreen(Navigators.MenuNavigator, ScreenNames.LineupScreen)}
          accessibilityLabel={labels.cart.lineupAlert.addDeaZestorsItem}
          accessibilityHint={hints.cart.lineupAlert.addDealZestorsItem}
          testID={testIds.cart.cartWarning.minimumNotMetMessage}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ names: { rowGap: spacing.spaceTwo, paddingTop: spacing.spaceTwo } });
