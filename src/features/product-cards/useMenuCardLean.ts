import { getProductById } from 'client-core';
import { useState } from 'react';
import { useAddItemToCart } from '#/features/builder-parts/useAddItemToCart';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { openScreen } from '#/navigation/navigationRef';
import { showToast } from '#/platform/toast';
import { useCustomDispatch } from '#/state/storeHooks';
import { useOneAtATime } from '#/state/useOneAtATime';
import { isPickerVariant } from './chooseCardVariant';
import type { MenuCardLeanProps, MenuCardOverride } from './menuCardRecords';
import { type CardVariant, HalfCardVariants, type MenuHubProduct } from './menuHubRecords';
import { useCardPictures } from './useCardPictures';

type CardInputs = {
  product: MenuHubProduct;
  variant: CardVariant;
  passedOnPress?: MenuCardLeanProps['onPress'];
  override?: MenuCardOverride;
};

/** The pictures and actions of a card on the menu screen. */
export function useMenuCardLean({ product, variant, passedOnPress, override }: CardInputs) {
  const { id, name, outOfStock, parentCategoryID, nutritionCopy } = product;
  const dispatch = useCustomDispatch();
  const pictures = useCardPictures(product, variant, override?.imageURL);
  const [quantity, setQuantity] = useState(1);
  const { handleAddItemToCart } = useAddItemToCart();
  const { isRunning: isAdding, run } = useOneAtATime();

  /** Returns whether the menu still has the product. */
  const addToCart = async (): Promise<boolean> => {
    const loaded = await dispatch(getProductById({ id, name, category: parentCategoryID }));
    const isLoaded = getProductById.fulfilled.match(loaded);
    if (isLoaded) await handleAddItemToCart({ item: loaded.payload, quantity });
    else reportMissingProduct(loaded.payload ?? loaded.error);
    return isLoaded;
  };

  const handlePress = async () => {
    if (outOfStock) return;
    if (isPickerVariant(variant) && (await run(addToCart)) !== false) return;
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
    handleIncrement: () => setQuantity((current) => Math.min(current + 1, 25)),
    handleDecrement: () => setQuantity((current) => Math.max(current - 1, 1)),
    handlePress,
    isAdding,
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
