import type { DealBuilderState } from '../../model/builderState';

export function areDealStepsCompletedWithRecipes({
  steps,
  stepSelections,
}: Pick<DealBuilderState, 'steps' | 'stepSelections'>): boolean {
  return Object.keys(stepSelections).length === steps.length;
}
