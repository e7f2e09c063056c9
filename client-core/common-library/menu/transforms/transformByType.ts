import type { ProductTransform } from './productTransform';
import { productType } from '../productTyping';
import { transformKorvuProduct } from './transformKorvuProduct';
import { transformKorvuProductPizzasAndMelts } from './transformKorvuProductPizzasAndMelts';
import { transformKorvuProductWings } from './transformKorvuProductWings';
import { ItemTypes } from '../../model/domainEnums';

const transforms = {
  [ItemTypes.PIZZA]: transformKorvuProductPizzasAndMelts,
  [ItemTypes.MELT]: transformKorvuProductPizzasAndMelts,
  [ItemTypes.WINGS]: transformKorvuProductWings,
  [ItemTypes.PRODUCT]: transformKorvuProduct,
};

/** Makes a menu product with the transform for its kind. */
export const transformByType: ProductTransform = (product, ...rest) =>
  transforms[productType(product.options)](product, ...rest);
