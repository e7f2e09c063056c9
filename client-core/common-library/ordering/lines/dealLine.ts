import { transformPizzaBuilderToKorvuCartItem } from './pizzaLine';
import { transformProductToCartLineItemInput } from './productLine';
import { transformWingBuilderToKorvuCartItem } from './wingsLine';
import {
  type DealBuilderState,
  type DealStepSelection,
  isPizzaSelection,
  isWingsSelection,
} from '../../model/builderState';
import type {
  ConfiguredChoice,
  ConfiguredProduct,
  KorvuBundleLineInput,
  KorvuBundleLineUpdate,
} from '../../model/cartInput';

/** A new deal line. Fails when a step has no selection. */
export function transformDealBuilderToKorvuCartLineItemInput(state: DealBuilderState): KorvuBundleLineInput {
  const configuredBundle = { bundleCode: state.builder.id, configuredChoices: configuredChoices(state) };
  return { bundles: [{ configuredBundle, quantity: 1, specialInstructions: '' }], raiseOnConflict: true };
}

/** The quantity is 1, as in a new line. To update a line with a higher quantity, set it afterwards. */
export function transformDealBuilderToKorvuCartLineItemUpdate(
  lineItemId: string,
  state: DealBuilderState,
): KorvuBundleLineUpdate {
  return {
    bundles: [
      { configuredChoices: configuredChoices(state), lineItemId, quantity: 1, specialInstructions: '' },
    ],
    raiseOnConflict: true,
  };
}

function configuredChoices({ steps, stepSelections }: DealBuilderState): ConfiguredChoice[] {
  return steps.map((step, index) => {
    const selection = stepSelections[index];
    if (!selection) throw new Error(`Nothing is selected for deal step ${step.id}`);
    return {
      choiceID: step.id,
      configuredProduct: configuredProduct(selection),
      quantity: 1,
      specialInstructions: 'specialInstructions' in selection ? (selection.specialInstructions ?? '') : '',
    };
  });
}

function configuredProduct(selection: DealStepSelection): ConfiguredProduct {
  if (isPizzaSelection(selection)) {
    return transformPizzaBuilderToKorvuCartItem(selection).items[0].configuredProduct;
  }
  if (isWingsSelection(selection)) return transformWingBuilderToKorvuCartItem(selection).configuredProduct;
  return transformProductToCartLineItemInput(selection).products[0].configuredProduct;
}
