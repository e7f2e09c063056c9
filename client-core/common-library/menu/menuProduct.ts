import type { ItemTypes } from '../model/domainEnums';
import type { KorvuProduct, KorvuVariant } from '../model/korvuMenu';
import type { MenuProduct, ModifierGroup } from '../model/menu';
import type { PromotionDefinitionFilter } from '../model/promotion';
import { addPictures, sodiumWarning, type SlotGroup } from './menuGroups';
import { transformKorvuAvailability } from './transformKorvuAvailability';

/** Makes a menu product of one kind. `upcharges` holds the cents that a deal adds, by variant. */
export type ProductTransform = (
  product: KorvuProduct,
  optionGroups: ModifierGroup[],
  slotGroups: SlotGroup[],
  removeBundleVariants?: boolean,
  upcharges?: ReadonlyMap<string, number>,
  promotionDefinition?: PromotionDefinitionFilter,
) => MenuProduct;

/** No variant costs extra: the menu outside deals. */
export const noUpcharges: ReadonlyMap<string, number> = new Map();

export type ProductChoices = Pick<MenuProduct, 'options' | 'selectedOptions'>;

type ProductParts = {
  product: KorvuProduct;
  /** missing when no variant is offered */
  defaultVariant: KorvuVariant | undefined;
  type: ItemTypes;
  /** what products of this kind have beside the common fields */
  fields?: Partial<Omit<MenuProduct, keyof ProductChoices>>;
  buildChoices: () => ProductChoices;
};

/**
 * A product as cards and builders show it. Its choices, with their prices and calories for every variant, are most
 * of the work and of the memory, and few products are ever opened: they are built when they are first read.
 */
export function menuProduct({
  product,
  defaultVariant,
  type,
  fields,
  buildChoices,
}: ProductParts): MenuProduct {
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
