import { getProductById } from 'client-core';
import { useState } from 'react';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { openScreen } from '#/navigation/navigationRef';
import { showToast } from '#/platform/toast';
import { useCustomDispatch } from '#/state/storeHooks';
import { isPickerVariant } from './chooseCardVariant';
import type { MenuCardLeanProps, MenuCardOverride } from './menuCardRecords';
import { type CardVariant, HalfCardVariants, type MenuHubProduct } from './menuHubRecords';
import { useCardPictures } from './useCardPictures';
import { useHandleProductLean } from './useHandleProductLean';

type CardInputs = {
  product: MenuHubProduct;
  variant: CardVariant;
  passedOnPress?: MenuCardLeanProps['onPress'];
  override?: MenuCardOverride;
};

/** The pictures of a card of the menu screen, and what a press on it does. */
export function useMenuCardLean({ product, variant, passedOnPress, override }: CardInputs) {
  const { id, name, outOfStock, parentCategoryID, nutritionCopy } = product;
  const dispatch = useCustomDispatch();
  const pictures = useCardPictures(product, variant, override?.imageURL);
  const [getProductLoading, setGetProductLoading] = useState(false);
  const { quantity, handleIncrement, handleDecrement, handleAddItemToCart, isAddToCartLoading } =
    useHandleProductLean();

  const addToCart = async () => {
    setGetProductLoading(true);
    const loaded = await dispatch(getProductById({ id, name, category: parentCategoryID }));
    const isLoaded = getProductById.fulfilled.match(loaded);
    if (isLoaded) await handleAddItemToCart({ item: loaded.payload, quantity });
    else reportMissingProduct(loaded.payload ?? loaded.error);
    setGetProductLoading(false);
    return isLoaded;
  };

  const handlePress = async () => {
    if (outOfStock) return;
    if (isPickerVariant(variant) && (await addToCart())) return;
    if (variant === HalfCardVariants.HalfCardVarientTwo) {
      openScreen(Navigators.MenuNavigator, ScreenNames.ProductInterstitialModal, {
        productId: id,
        category: parentCategoryID,
        nutritionCopy,
        modifierGroupsToShowAlways: ['SIZE'],
      });
    }
    passedOnPress?.({ product });
  };

  return {
    ...pictures,
    quantity,
    handleIncrement,
    handleDecrement,
    handlePress,
    getProductLoading,
    isAddToCartLoading,
  };
}

function reportMissingProduct(failure: unknown) {
  const { couldNotAddItemToCart, errorAddingItemToCart } = appCopy.menu.getProductByIdError;
  showToast({ type: 'errorToast', text1: couldNotAddItemToCart, text2: errorAddingItemToCart });
  recordAppError({
    file: 'useMenuCardLean',
    location: 'handlePress-->getProductById()',
    message: failure,
  });
}
