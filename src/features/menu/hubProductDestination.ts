import { ItemTypes } from 'client-core';
import type { MenuHubProduct } from '#/features/product-cards/menuHubRecords';
import { ScreenNames } from '#/foundation/settings/screenNames';

/** The screen that a menu card opens, unless it is a deal's. Nothing if the card needs no other screen. */
export function hubProductDestination(product: MenuHubProduct) {
  const { id, type, parentCategoryID, nutritionCopy, pizzaDefaults: defaults } = product;
  const melt = { screen: ScreenNames.PizzaInterstitialModal, params: { itemId: id, isMelt: true } };
  const popup = { productId: id, category: parentCategoryID, nutritionCopy };
  switch (parentCategoryID) {
    case 'melts':
      return melt;
    case 'partyofone':
      if (type === ItemTypes.MELT) return melt;
      if (type === ItemTypes.PIZZA) return { ...melt, params: { itemId: id, isMelt: false, defaults } };
      if (type !== ItemTypes.DISCOUNT) return undefined;
      return { screen: ScreenNames.MultiStepDealScreen, params: { itemId: id } };
    case 'pasta':
      return { screen: ScreenNames.ProductInterstitialModal, params: popup };
    case 'salads':
    case 'sandwiches':
    case 'sides':
      if (type !== ItemTypes.PRODUCT) return undefined;
      return {
        screen: ScreenNames.ProductInterstitialModal,
        params: { ...popup, modifierGroupsToShowAlways: ['SIZE'] },
      };
    case 'wings':
      return { screen: ScreenNames.WingsScreen, params: { shouldLogSelectItem: true } };
  }
}
