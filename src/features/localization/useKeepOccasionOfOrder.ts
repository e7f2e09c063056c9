import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { setOccasion } from '#/state/appStateSlice';
import orderSelectors from '#/state/orderSelectors';
import type { AppDispatch, RootState } from '#/state/rootState';
import { useCustomDispatch } from '#/state/storeHooks';

/** Who switches to the other occasion, and goes back to the menu without choosing a store, has changed nothing. */
export function useKeepOccasionOfOrder(): void {
  const navigation = useNavigation();
  const dispatch = useCustomDispatch();
  useEffect(
    () => navigation.addListener('beforeRemove', () => dispatch(returnToOccasionOfOrder)),
    [navigation, dispatch],
  );
}

function returnToOccasionOfOrder(dispatch: AppDispatch, getState: () => RootState) {
  const state = getState();
  if (!orderSelectors.cartSelector(state)) return;
  dispatch(setOccasion(orderSelectors.cartOccassionAsDiningOccasionSelector(state)));
}
