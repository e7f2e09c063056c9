import { useDispatch, useSelector } from 'react-redux';
import type { CoreState } from './coreState';
import type { CoreDispatch } from './currentStore';

export const useCoreDispatch: () => CoreDispatch = useDispatch;

/** The whole state, or the part that `selector` returns. The less a component selects, the less often it renders. */
export function useCoreSelector(): CoreState;
export function useCoreSelector<Selected>(selector: (state: CoreState) => Selected): Selected;
export function useCoreSelector<Selected>(selector?: (state: CoreState) => Selected) {
  return useSelector<CoreState, CoreState | Selected>(selector ?? wholeState, {
    devModeChecks: { identityFunctionCheck: 'never' },
  });
}

const wholeState = (state: CoreState) => state;
