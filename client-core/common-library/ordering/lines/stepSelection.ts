import type {
  DealBuilderState,
  DealStepSelection,
  PizzaBuilderState,
  WingBuilderState,
} from '../../model/builderState';

export function isPizzaSelection(selection: DealStepSelection): selection is PizzaBuilderState {
  return 'selectedCrust' in selection;
}

export function isWingsSelection(selection: DealStepSelection): selection is WingBuilderState {
  return 'selectedWings' in selection;
}

export function areDealStepsCompletedWithRecipes({
  steps,
  stepSelections,
}: Pick<DealBuilderState, 'steps' | 'stepSelections'>): boolean {
  return Object.keys(stepSelections).length === steps.length;
}
