import type { WingBuilder } from '../model/builderState';
import { OptionKeys, SlotKeys } from '../model/codeMaps';
import type { MenuProduct } from '../model/menu';

/** The wings of a deal step or lineup card, with only those dips from the menu that can be in their dip cup. */
export function transformKorvuWingsProductToWingBuilderState(
  wings: MenuProduct,
  dips: MenuProduct[],
): WingBuilder {
  const dipCup = wings.options.find(({ id }) => id === SlotKeys.wingDip);
  const allowed = new Set(dipCup?.modifiers?.map(({ id }) => id));
  return {
    dips: dips.flatMap((dip) => {
      const extraDip = dip.options.find(({ id }) => id === SlotKeys.extraDip);
      if (!extraDip?.modifiers) return [];
      const modifiers = extraDip.modifiers.filter(({ id }) => allowed.has(id));
      return { ...dip, options: [{ ...extraDip, modifiers }] };
    }),
    wings: [{ ...wings, options: wings.options.filter(({ id }) => id === OptionKeys.wingSize) }],
  };
}
