import { addPictures, sodiumWarning } from './menuGroups';
import type { ItemTypes } from '../model/domainEnums';
import type { KorvuProduct, KorvuVariant } from '../model/korvuMenu';
import type { MenuProduct } from '../model/menu';
import { transformKorvuAvailability } from './transforms/transformKorvuAvailability';

type ProductChoices = Pick<MenuProduct, 'options' | 'selectedOptions'>;

/** The differences between kinds of products. */
export type ProductKind = {
  type: ItemTypes;
  /** fields besides those that all products have */
  fields?: Partial<Omit<MenuProduct, keyof ProductChoices>>;
  buildChoices: () => ProductChoices;
};

/**
 * A product for cards and builders. Building its choices takes most of the time and memory, and few products are ever
 * opened, so the choices are built when first read. The product is frozen, because the store would otherwise read them
 * to freeze it.
 */
export function menuProduct(
  product: KorvuProduct,
  defaultVariant: KorvuVariant | undefined,
  { type, fields, buildChoices }: ProductKind,
): MenuProduct {
  let choices: ProductChoices | undefined;
  const late = (): ProductChoices => (choices ??= buildChoices());
  const record: MenuProduct = {
    availability: transformKorvuAvailability(product.availability?.schedule),
    description: product.description ?? '',
    displayOrder: 0,
    id: product.productCode,
    legalText: product.legalText ?? '',
    metafields: product.metafields,
    name: product.name,
    get options() {
      return late().options;
    },
    outOfStock: product.blackout ?? false,
    price: defaultVariant?.price?.amount ?? 0,
    privateMetafields: product.privateMetafields,
    qoId: product.productCode,
    get selectedOptions() {
      return late().selectedOptions;
    },
    type,
  };
  return Object.assign(addPictures(record, product.images), sodiumWarning(product), fields);
}

/** The variant that the menu preselects, or the first. */
export function findDefaultVariant(
  { defaultVariantCode }: KorvuProduct,
  variants: KorvuVariant[],
): KorvuVariant | undefined {
  return variants.find(({ variantCode }) => variantCode === defaultVariantCode) ?? variants[0];
}

/** The menu's own text for the preselected option. The field is left out if there is none. */
export function defaultSelectedOption(product: KorvuProduct): { defaultSelectedOption?: string } {
  const text = (product.privateMetafields ?? [])
    .filter(({ key }) => key === 'defaultSelectedOption')
    .map(({ value }) => value)
    .join('');
  return text ? { defaultSelectedOption: text } : {};
}
