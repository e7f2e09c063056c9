import type { ItemTypes } from '../model/domainEnums';
import type { KorvuProduct } from '../model/korvuMenu';
import type { MenuModifier, MenuProduct, ModifierGroup } from '../model/menu';
import { transformKorvuAvailability } from './transformKorvuAvailability';
import { imageFields, sodiumWarning } from './menuGroups';
import type { VariantSurvey } from './variantSurvey';

/** The fields that products of every kind have in common. */
export function productRecord(
  product: KorvuProduct,
  survey: VariantSurvey,
  type: ItemTypes,
  options: ModifierGroup[],
  selectedOptions: MenuModifier[],
): MenuProduct {
  return {
    ...imageFields(product.images),
    availability: transformKorvuAvailability(product.availability?.schedule),
    description: product.description ?? '',
    displayOrder: 0,
    id: product.productCode,
    legalText: product.legalText ?? '',
    metafields: product.metafields,
    name: product.name,
    options,
    outOfStock: product.blackout ?? false,
    price: survey.defaultVariant?.variant.price?.amount ?? 0,
    privateMetafields: product.privateMetafields,
    qoId: product.productCode,
    selectedOptions,
    ...sodiumWarning(product),
    type,
  };
}

/** What the menu preselects in words of its own; the field is left out when there is nothing. */
export function defaultSelectedOption(product: KorvuProduct): { defaultSelectedOption?: string } {
  const text = (product.privateMetafields ?? [])
    .filter(({ key }) => key === 'defaultSelectedOption')
    .map(({ value }) => value)
    .join('');
  return text ? { defaultSelectedOption: text } : {};
}
