import { nanoid } from '@reduxjs/toolkit';
import { type CartItemInput, type DealProduct, ItemTypes, type MenuProduct } from 'client-core';
import { chooseCardVariant } from '#/features/product-cards/chooseCardVariant';
import { MediumCardVariants, type MenuHubProduct } from '#/features/product-cards/menuHubRecords';
import { type FilterListIdRecord, idsInProduct } from '#/features/product-cards/newProductsAPI';
import { createNutritionCopyForProduct } from '#/foundation/products/nutritionText';
import { productPicture } from '#/foundation/products/productPicture';
import { appCopy } from '#/foundation/texts/copy';
import { listedDefaults } from '../pizzas/listedDefaults';
import { soldOutDefaults } from '../pizzas/soldOutDefaults';

/** The cart lines of deals that can be added with one tap, by deal id. */
export type QuickAddPayloads = ReadonlyMap<string, CartItemInput>;

/** Creates the card of a product, unless its price or stock is unknown. */
export function createMenuHubProduct({
  product,
  categoryID,
  newProducts,
  quickAddPayloadByProductId,
}: {
  product: MenuProduct | DealProduct;
  categoryID: string;
  newProducts: FilterListIdRecord;
  quickAddPayloadByProductId?: QuickAddPayloads;
}): MenuHubProduct | undefined {
  const { id, name, type, price, outOfStock, glutenFree = false, quantity = 1 } = product;
  if (!price || typeof outOfStock !== 'boolean') return undefined;
  const isDeal = categoryID === 'deals';
  const quickAddDealPayload = isDeal ? quickAddPayloadByProductId?.get(id) : undefined;
  return {
    key: nanoid(),
    cardVariant: isDeal ? MediumCardVariants.MenuVarientOne : chooseCardVariant(product, categoryID),
    ...(product.description !== undefined && { description: product.description }),
    id,
    ...(product.imageURL !== undefined && { imageURL: product.imageURL }),
    glutenFree,
    name,
    nutritionCopy: createNutritionCopyForProduct(product),
    outOfStock,
    ...(quickAddDealPayload && {
      quickAddDealPayload,
      override: { ctaCopy: appCopy.cartButton.addToCart },
    }),
    parentCategoryID: categoryID,
    ...(categoryID === 'partyofone' && { pizzaDefaults: listedDefaults(product) }),
    ...(categoryID === 'pizza' && {
      pizzaProductData: {
        oosDefaults: soldOutDefaults(product),
        isCYO: name === appCopy.menu.pizza.createYourOwn,
      },
    }),
    price,
    quantity,
    shouldShowNewBadge: idsInProduct(product).some((listed) => newProducts[listed]),
    type,
  };
}

/** The only card for wings, because they are always built from scratch. */
export const buildYourWings: MenuHubProduct = {
  key: nanoid(),
  id: 'wings-menu-hub',
  type: ItemTypes.STEP,
  name: 'Build Your Wings',
  description:
    "With 9 signature sauces and rubs to choose from, we're tossing the freshest flavors you crave.",
  cardVariant: MediumCardVariants.MenuVarientTwo,
  price: 0,
  quantity: 1,
  outOfStock: false,
  glutenFree: false,
  shouldShowNewBadge: false,
  nutritionCopy: [],
  override: { imageSource: { uri: productPicture('BuildYourWings', '.png') } },
  parentCategoryID: 'wings',
};
