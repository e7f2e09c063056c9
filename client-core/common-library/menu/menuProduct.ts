import { addPictures, sodiumWarning } from './menuGroups';
import type { ItemTypes } from '../model/domainEnums';
import type { KorvuProduct, KorvuVariant } from '../model/korvuMenu';
import type { MenuProduct } from '../model/menu';
import { transformKorvuAvailability } from './transforms/transformKorvuAvailability';

type ProductChoices = Pick<MenuProduct, 'options' | 'selectedOptions'>;

/** What sets a kind of products apart. */
export type ProductKind = {
  type: ItemTypes;
  /** beside those that all products have */
  fields?: Partial<Omit<MenuProduct, keyof ProductChoices>>;
  buildChoices: () => ProductChoices;
};

/**
 * A product as cards and builders show it. Its choices, with their prices and calories for every variant, are most
 * of the work and of the memory, and few products are ever opened: they are built when they are first read. The store
 * reads whatever it keeps in order to freeze it, so a finished product is frozen before it gets there.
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

/** What the menu preselects in words of its own; the field is left out when there is nothing. */
export function defaultSelectedOption(product: KorvuProduct): { defaultSelectedOption?: string } {
  const text = (product.privateMetafields ?? [])
    .filter(({ key }) => key === 'defaultSelectedOption')
    .map(({ value }) => value)
    .join('');
  return text ? { defaultSelectedOption: text } : {};
}
