import type { SelectedDip, WingBuilderState } from '../../model/builderState';
import type {
  KorvuBuilderProductEntry,
  KorvuProductLineUpdate,
  SelectedModifierInput,
} from '../../model/cartInput';
import { WeightKeys } from '../../model/codeMaps';

/** A new wings line. */
export function transformWingBuilderToKorvuCartItem(state: WingBuilderState): KorvuBuilderProductEntry {
  const { quantity, selectedAdditionalOption, selectedSauce, selectedSize, selectedWings } = state;
  const selectedModifiers = state.selectedDips.map(dipModifier);
  if (selectedAdditionalOption) {
    selectedModifiers.push({
      modifierCode: selectedAdditionalOption.id,
      modifierWeightCode: selectedAdditionalOption.weightCode || WeightKeys.none,
      slotCode: selectedAdditionalOption.slotCode ?? '',
    });
  }
  return {
    configuredProduct: {
      productCode: selectedWings?.id ?? '',
      selectedModifiers,
      variantCode: selectedSize?.variantCode || selectedSauce?.variantCode || '',
    },
    quantity: quantity || 1,
    raiseOnConflict: true,
  };
}

export function transformWingBuilderToCartLineItemUpdate(
  lineItemId: string,
  state: WingBuilderState,
): KorvuProductLineUpdate {
  const { quantity, selectedDips, selectedSauce, selectedSize } = state;
  const selectedModifiers = selectedDips.map(dipModifier);
  // Wings that come with dips instead of a sauce have their variant code on the size.
  const variantCode = selectedSauce?.variantCode || selectedSize?.variantCode || '';
  return { products: [{ lineItemId, quantity, selectedModifiers, variantCode }], raiseOnConflict: true };
}

function dipModifier(dip: SelectedDip): SelectedModifierInput {
  return { modifierCode: dip.id, modifierWeightCode: WeightKeys.none, slotCode: dip.slotCode ?? '' };
}
