import { DealBuilderActions, type DealStep, type MenuProduct } from 'client-core';
import { useEffect } from 'react';
import { useCustomDispatch } from '#/state/storeHooks';

type StepRow = {
  step: DealStep;
  /** What the row shows as chosen. */
  selectedStepItem?: unknown;
  stepIndex: number;
};

/** Chooses for a step that has a default. */
export function useDealBuilderDefaultVariantCodeCheck({ step, selectedStepItem, stepIndex }: StepRow): void {
  const dispatch = useCustomDispatch();
  const isChosen = Boolean(selectedStepItem);

  useEffect(() => {
    const selection = isChosen ? undefined : defaultRecipe(step);
    if (selection) dispatch(DealBuilderActions.setDealStep({ step: stepIndex, selection }));
  }, [dispatch, isChosen, step, stepIndex]);
}

function defaultRecipe({ defaultVariantCode, recipes }: DealStep): MenuProduct | undefined {
  if (!defaultVariantCode) return undefined;
  return recipes.find(({ options }) =>
    options.some(
      ({ id, modifiers }) =>
        id === 'option_appetizer_size' &&
        modifiers.some(({ variantCode }) => variantCode === defaultVariantCode),
    ),
  );
}
