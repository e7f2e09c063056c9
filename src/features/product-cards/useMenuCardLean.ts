import { getProductById } from 'client-core';
import { useState } from 'react';
import { type CardVariant, HalfCardVariants, type MenuHubProduct } from '#/features/menu/hub/menuHubRecords';
import { appCopy } from '#/foundation/copy';
import { recordAppError } from '#/foundation/errorReporting';
import { remoteImageUriPrefix } from '#/foundation/remoteAddresses';
import { Navigators, ScreenNames } from '#/foundation/screenNames';
import { stripClassFromItemId } from '#/foundation/stripClassFromItemId';
import { openScreen } from '#/navigation/navigationRef';
import { showToast } from '#/platform/toast';
import appStateSelectors from '#/state/appStateSelectors';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import { ToastType } from '#/ui/ToastType';
import { isMediumCardVariantGuard, isPickerVariant } from './chooseCardVariant';
import type { MenuCardLeanProps, MenuCardOverride } from './menuCardRecords';
import { useHandleProductLean } from './useHandleProductLean';

type CardInputs = {
  product: MenuHubProduct;
  variant: CardVariant;
  passedOnPress?: MenuCardLeanProps['onPress'];
  override?: MenuCardOverride;
};

/** The pictures of a card of the menu screen, and what a press on it does. */
export function useMenuCardLean({ product, variant, passedOnPress, override }: CardInputs) {
  const { id, name, imageURL, outOfStock, parentCategoryID, nutritionCopy } = product;
  const dispatch = useCustomDispatch();
  const token = useAppSelector(appStateSelectors.googlePlacesSessionTokenSelector);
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

  const picture = `${remoteImageUriPrefix}/${stripClassFromItemId(id)}`;
  const size = isMediumCardVariantGuard(variant) ? '981x387' : '107x144';
  return {
    prefferedImage: override?.imageURL ?? `${picture}_${size}.jpg?t=${token}`,
    fallbackImage: imageURL || `${picture}.png?t=${token}`,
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
  showToast({ type: ToastType.errorToast, text1: couldNotAddItemToCart, text2: errorAddingItemToCart });
  recordAppError({
    file: 'useMenuCardLean',
    location: 'handlePress-->getProductById()',
    message: failure,
  });
}
