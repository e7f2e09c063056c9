import { addPictures, sodiumWarning } from '../menuGroups';
import { variantHolders } from '../menuIndex';
import { transformKorvuAvailability } from './transformKorvuAvailability';
import type { DealProduct } from '../../model/deal';
import { ItemTypes } from '../../model/domainEnums';
import type { KorvuBundle, KorvuBundleChoice, KorvuMenu, KorvuProduct } from '../../model/korvuMenu';

type StepStock = KorvuBundleChoice & {
  minAllowedSelections: number;
  required: boolean;
  outOfStock: boolean;
};

/** A deal as its card shows it. */
export function transformKorvuBundleToDealProduct(
  bundle: KorvuBundle,
  bundleChoices: KorvuBundleChoice[],
  menu: Pick<KorvuMenu, 'products'>,
): DealProduct {
  const steps = transformStepsWithBlackout(bundle, bundleChoices, menu.products);
  return Object.assign(dealFields(bundle, isDealOutOfStock(bundle, steps)), {
    upcharges: steps.flatMap(({ variants }) => variants),
  });
}

/** The choices of a deal, each marked if it is required and if it is sold out. */
export function transformStepsWithBlackout(
  bundle: KorvuBundle,
  bundleChoices: KorvuBundleChoice[],
  products: KorvuProduct[],
): StepStock[] {
  const holders = variantHolders(products);
  return bundle.choices.flatMap(({ choiceCode, minAllowedSelections }) => {
    const choice = bundleChoices.find((candidate) => candidate.choiceCode === choiceCode);
    if (!choice) return [];
    return {
      ...choice,
      minAllowedSelections,
      required: minAllowedSelections >= 1,
      outOfStock:
        choice.variants.every(({ variantCode }) => holders.get(variantCode)?.[0].variant.blackout) ||
        choice.variants.every(
          ({ variantCode }) => holders.get(variantCode)?.every(({ product }) => product.blackout) ?? true,
        ),
    };
  });
}

export function isDealOutOfStock(
  bundle: KorvuBundle,
  steps: { required: boolean; outOfStock: boolean }[],
): boolean {
  return (
    steps.every(({ outOfStock }) => outOfStock) ||
    steps.some(({ required, outOfStock }) => required && outOfStock) ||
    Boolean(bundle.blackout)
  );
}

/** What a deal's card and its builder have in common. */
export function dealFields(bundle: KorvuBundle, outOfStock: boolean): DealProduct {
  const deal: DealProduct = {
    availability: transformKorvuAvailability(bundle.availability?.schedule),
    description: bundle.description || '',
    displayOrder: 0,
    hidden: bundle.visibleOnline !== true,
    id: bundle.bundleCode,
    isBundle: true,
    isPromotion: false,
    legalText: bundle.legalText === undefined ? '' : bundle.legalText,
    metafields: bundle.metafields,
    name: bundle.name ?? '',
    options: [],
    outOfStock,
    price: bundle.price.amount ?? 0,
    privateMetafields: bundle.privateMetafields ?? [],
    qoId: '',
    redeemableOnline: bundle.redeemableOnline,
    selectedOptions: [],
    type: ItemTypes.DISCOUNT,
  };
  return Object.assign(addPictures(deal, bundle.images), sodiumWarning(bundle));
}
