/*
 * Connects a style of wings to the shared choice row and sets it in the builder when pressed.
 */
import type { MenuProduct } from 'client-core';
import { removeSizeFromWingName } from '#/features/builder-parts/removeSizeFromWingName';
import { testIds } from '#/foundation/texts/testIds';
import { WingChoiceRow } from './WingChoiceRow';
import { useWingsBuilderActions } from '../useWingsBuilderActions';

type WingStyleSelectorProps = { product: MenuProduct; selected: MenuProduct | null };

/** A row for one style, such as boneless wings. */
export function WingStyleSelector({ product, selected }: WingStyleSelectorProps) {
  // Choosing a style can also remove dips that it doesn't offer. The name without its size is only
  // for display; the full names are compared to find the chosen row.
  const { handleSetWings } = useWingsBuilderActions();
  const ids = testIds.menu.wingBuilder;
  return (
    <WingChoiceRow
      name={removeSizeFromWingName(product.name)}
      isChosen={product.name === selected?.name}
      isSoldOut={product.outOfStock}
      onPress={() => handleSetWings(product)}
      testID={ids.wingSelector}
      soldOutTestID={ids.wingStyleOOS}
    />
  );
}
