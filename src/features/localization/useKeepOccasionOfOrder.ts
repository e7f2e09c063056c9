import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { setOccasion } from '#/state/appStateSlice';
import orderSelectors from '#/state/orderSelectors';
import type { AppDispatch, RootState } from '#/state/rootState';
import { useCustomDispatch } from '#/state/storeHooks';

/** Resets the occasion to that of the cart when the customer leaves the screen without choosing a store. */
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
