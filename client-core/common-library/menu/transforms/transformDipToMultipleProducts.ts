import { CurrencyCode } from '../../model/domainEnums';
import type { KorvuModifier, KorvuProduct } from '../../model/korvuMenu';
import { byCode } from '../menuIndex';

/** The menu has all flavors of a dip in a single product. This makes a product of each, with its own price. */
export function transformDipToMultipleProducts(
  dip: KorvuProduct,
  modifiers: KorvuModifier[],
): KorvuProduct[] {
  const variant = dip.variants[0];
  if (!variant) throw new Error('dip does not have a variant');
  const slot = variant.slots[0];
  if (!slot) throw new Error('dip variant does not have a slot');
  if (!slot.modifiers?.length) throw new Error('dip slot does not have any modifiers');

  const modifiersByCode = byCode(modifiers, ({ modifierCode }) => modifierCode);
  return slot.modifiers.flatMap((entry) => {
    const { modifierCode } = entry;
    const modifier = modifiersByCode.get(modifierCode);
    if (!modifier) return [];
    const weight = entry.weights[0];
    return {
      ...dip,
      blackout: modifier.blackout,
      description: modifier.description ?? '',
      images: modifier.images ?? [],
      name: modifier.name || modifierCode,
      variants: [
        {
          ...variant,
          defaultModifiers: weight
            ? [{ modifierCode, modifierWeightCode: weight.modifierWeightCode, slotCode: slot.slotCode }]
            : [],
          price: weight?.price ?? { amount: 0, currencyCode: CurrencyCode.USD },
          slots: [{ ...slot, modifiers: [entry] }],
        },
      ],
    };
  });
}
