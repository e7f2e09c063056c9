/*
 * Connects a size to a pill that shows its upcharge and sets the size in the builder when pressed.
 */
import type { MenuModifier } from 'client-core';
import { getWingsSizeUpcharge } from '#/features/builder-parts/getWingsSizeUpcharge';
import { ModifierPill } from '#/features/builder-parts/ModifierPill';
import { testIds } from '#/foundation/texts/testIds';
import { useWingsBuilderActions } from '../useWingsBuilderActions';

type WingSizeSelectorProps = { product: MenuModifier; selected: MenuModifier | null };

/** A row for one size. */
export function WingSizeSelector({ product, selected }: WingSizeSelectorProps) {
  // Passed on without a wrapper, so the pill has to call it with the size. Setting a size may also
  // replace the sauce.
  const { handleSetSize } = useWingsBuilderActions();
  return (
    <ModifierPill
      modifier={product}
      isSelected={product.name === selected?.name}
      onPress={handleSetSize}
      upchargePrice={getWingsSizeUpcharge(product)}
      testId={testIds.menu.wingBuilder.sizeSelector}
    />
  );
}
