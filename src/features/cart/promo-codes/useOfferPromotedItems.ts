import { useNavigation } from '@react-navigation/native';
import { PromotionAction, type PromotionDefinition } from 'client-core';
import { getPromotedCategories } from '#/features/deals/lineup/getPromotedCategories';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { openScreen } from '#/navigation/navigationRef';
import { showToast } from '#/platform/toast';
import appStateSelectors from '#/state/appStateSelectors';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';

/** Opens the list of products that a promotion discounts. */
export function useOfferPromotedItems() {
  const dispatch = useCustomDispatch();
  const navigation = useNavigation();
  const storeNumber = useAppSelector(orderSelectors.storeNumberSelector);
  const occasion = useAppSelector(appStateSelectors.occasionSelector);

  return async (definition?: PromotionDefinition): Promise<void> => {
    if (!definition || !storeNumber) return tellOfFailure();
    const promotionDefinition = { action: PromotionAction.EFFECTS, definition };
    const { categories, error } = await dispatch(getPromotedCategories(promotionDefinition, occasion));
    if (!navigation.isFocused()) return;
    if (error) {
      recordAppError({ file: 'ApplyPromoCodeSection', location: 'handleWarningPressed', message: error });
      return tellOfFailure();
    }
    // A discount on the whole order has no particular items, so this opens the whole menu.
    if (categories.length === 0) {
      return openScreen(Navigators.MenuNavigator, ScreenNames.Menu);
    }
    // Closes the cart below the list once the customer has chosen something.
    let isCartClosed = false;
    const callback = () => {
      if (!isCartClosed) navigation.goBack();
      isCartClosed = true;
    };
    openScreen(Navigators.MenuNavigator, ScreenNames.LineupScreen, {
      categories,
      promotionDefinition,
      callback,
    });
  };
}

function tellOfFailure() {
  const { getPromoProductsErr: text1, getPromoProductsErr2: text2 } = appCopy.cart;
  showToast({ type: 'errorToast', text1, text2 });
}
