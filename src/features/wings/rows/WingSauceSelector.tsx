/*
 * Connects a sauce to the shared choice row: the row's press sets the sauce in the builder.
 */
import type { MenuModifier } from 'client-core';
import { testIds } from '#/foundation/texts/testIds';
import { WingChoiceRow } from './WingChoiceRow';
import { useWingsBuilderActions } from '../useWingsBuilderActions';

/**
 * With null, `selected?.name` is undefined, so no row is marked. Sauces are matched by name, not
 * by id.
 */
type WingSauceSelectorProps = { product: MenuModifier; selected: MenuModifier | null };

/** A row for one sauce. */
export function WingSauceSelector({ product, selected }: WingSauceSelectorProps) {
  const { handleSetSauce } = useWingsBuilderActions();
  return (
    <WingChoiceRow
      name={product.name}
      isChosen={product.name === selected?.name}
      isSoldOut={Boolean(product.outOfStock)}
      onPress={() => handleSetSauce(product)}
      testID={testIds.menu.wingBuilder.sauceSelector}
    />
  );
}
