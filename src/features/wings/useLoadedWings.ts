/*
 * Fetches the wings on offer once the screen has focus, and fills the builder with them or with
 * the wings of the route. The query's data starts the filling, and its result becomes the outcome
 * that the screen waits for.
 */
import { editWings, useGetWingBuilderQuery, type WingBuilder } from 'client-core';
import { useEffect, useEffectEvent, useState } from 'react';
import type { WingsScreenParams } from '#/navigation/routeParameters';
import { useScreenIsFocused } from '#/navigation/useScreenIsFocused';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import type { useWingsBuilderActions } from './useWingsBuilderActions';
import { isInStock, transformWingsBuilderSliceToUpdateDefaultSelections } from './wingSizes';

/** `loading` until the builder holds what this visit is about; an earlier one may have left other wings in it. */
type Outcome = 'loading' | 'ready' | 'soldOut' | 'failed';

/** Loads the available wings and fills the builder, with those of the route if there are any. */
export function useLoadedWings(task: WingsScreenParams, actions: ReturnType<typeof useWingsBuilderActions>) {
  const { cartItem, dealStep, dealWingsBuilderState, lineupItem, promotionDefinition } = task;
  const [outcome, setOutcome] = useState<Outcome>('loading');
  const storeNumber = useAppSelector(orderSelectors.storeNumberSelector) ?? '';
  const hasComeIn = useScreenIsFocused();
  const { data, isError, isFetching, refetch } = useGetWingBuilderQuery(
    {
      storeNumber,
      dealRecipe: lineupItem ?? dealStep?.recipes[0],
      promotionDefinition,
    },
    { skip: !hasComeIn },
  );

  // An effect event sees the latest route and actions without being a dependency of the effect. A
  // mere rerender therefore doesn't fill the builder again and overwrite the customer's choices.
  const fill = useEffectEvent(async (loaded: WingBuilder): Promise<Outcome> => {
    if (cartItem && !dealStep) {
      return editWings.fulfilled.match(await actions.handleEditWings(cartItem)) ? 'ready' : 'failed';
    }
    const offer = transformWingsBuilderSliceToUpdateDefaultSelections(loaded);
    if (!offer.wings.some(isInStock)) return 'soldOut';
    actions.handleSetWingBuilder(offer);
    if (dealWingsBuilderState) {
      // Comes after the offer has been set, so that the saved choices of the deal aren't
      // overwritten by the defaults.
      actions.handleEditDealWingsBuilder({ cartItemId: cartItem?.cartItemId, state: dealWingsBuilderState });
    }
    return 'ready';
  });
  // Undefined during a fetch, so the effect runs again after a retry even if the same data object
  // comes back.
  const offered = isFetching ? undefined : data;
  useEffect(() => {
    if (offered) void fill(offered).then(setOutcome);
  }, [offered]);

  return {
    outcome: isError && !isFetching ? 'failed' : outcome,
    isFetching,
    retry: () => {
      void refetch();
    },
  };
}
