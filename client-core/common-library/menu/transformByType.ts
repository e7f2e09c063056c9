import { ItemTypes } from '../model/domainEnums';
import type { MenuProduct } from '../model/menu';
import { productType } from './productTyping';
import { transformKorvuProduct } from './transformKorvuProduct';
import { transformKorvuProductPizzasAndMelts } from './transformKorvuProductPizzasAndMelts';
import { transformKorvuProductWings } from './transformKorvuProductWings';

const transforms = {
  [ItemTypes.PIZZA]: transformKorvuProductPizzasAndMelts,
  [ItemTypes.MELT]: transformKorvuProductPizzasAndMelts,
  [ItemTypes.WINGS]: transformKorvuProductWings,
  [ItemTypes.PRODUCT]: transformKorvuProduct,
};

/** Makes a menu product with the transform for its kind. */
export function transformByType(...args: Parameters<typeof transformKorvuProduct>): MenuProduct {
  return transforms[productType(args[0].options)](...args);
}
