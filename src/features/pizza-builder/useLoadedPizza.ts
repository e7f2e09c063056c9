/*
 * Fetches the options of a pizza and puts them into the builder's state. The query waits for a
 * store, an item, a focused screen and a start count above 0. Its result gets the deal step's
 * defaults, then the task's, and an effect fills the builder from it. The same effect runs again
 * when the screen regains focus with an empty builder.
 */
import { useNavigation } from '@react-navigation/native';
import { editPizza, pricePizza, useGetPizzaBuilderQuery } from 'client-core';
import { useEffect, useEffectEvent, useState } from 'react';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { useScreenIsFocused } from '#/navigation/useScreenIsFocused';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector, useAppStore, useCustomDispatch } from '#/state/storeHooks';
import { chooseWhatIsInStock } from './rules/stock';
import { useDealDefaultOverride, withDefaults } from './useDealDefaultOverride';
import type { usePizzaBuilderActions } from './usePizzaBuilderActions';
import type { PizzaTask } from './usePizzaTask';

type Options = {
  task: PizzaTask;
  itemId: string;
  actions: ReturnType<typeof usePizzaBuilderActions>;
  /** Replaces sold-out defaults automatically, because the quick view can't ask for another choice. */
  choosesItself: boolean;
};

/** Loads the pizza's options and fills the builder with them. */
export function useLoadedPizza({ task, itemId, actions, choosesItself }: Options) {
  const { cartItemId, dealId, dealStep, defaults, isHandedOver, keptPizza, lineupItem, promotionDefinition } =
    task;
  const storeNumber = useAppSelector(orderSelectors.storeNumberSelector) ?? '';
  const dispatch = useCustomDispatch();
  const hasComeIn = useScreenIsFocused();
  // This has to come before the effect that fills the builder. Effects run in the order of their
  // calls, so clearing on mount could otherwise erase a pizza that was just filled in.
  const start = useStart(isHandedOver, actions.clearPizzaBuilder);
  const { data, isError, isFetching, isLoading, isSuccess, refetch } = useGetPizzaBuilderQuery(
    {
      itemId,
      storeNumber,
      removeBundleVariants: !dealStep,
      dealRecipe: lineupItem ?? dealStep?.recipes.find(({ id }) => id === itemId),
      promotionDefinition,
    },
    { skip: !storeNumber || !itemId || start === 0 || !hasComeIn },
  );
  const offer = useDealDefaultOverride(data, dealId, dealStep?.id);
  // The task's defaults are applied last, so they win over those of the deal step. An id that the
  // menu doesn't offer leaves the selection as it was.
  const pizzaBuilder = offer && defaults ? withDefaults(offer, defaults) : offer;
  const line = useAppSelector(orderSelectors.cartItemsSelector)?.find(
    (item) => item.cartItemId === cartItemId,
  );

  const fill = useEffectEvent(async () => {
    if (!pizzaBuilder) return;
    // Otherwise the previous pizza's instructions would stay.
    actions.clearPizzaBuilder();
    // Pizzas in a deal step take this path even when they are edited: their earlier choices come
    // from `keptPizza`, not from a cart line.
    if (!cartItemId || dealStep) {
      actions.setPizza({ pizzaBuilder, includeRules: dealStep?.rules ?? [] });
      if (keptPizza) actions.editDealPizzaBuilder({ cartItemId, state: keptPizza });
      if (choosesItself) dispatch(chooseWhatIsInStock());
      // The menu's price is only right for the default size.
      if (defaults) void dispatch(pricePizza());
      return;
    }
    if (line && editPizza.fulfilled.match(await actions.editPizzaBuilder(line))) return;
    recordAppError({
      file: 'usePizzaBuilder',
      location: 'usePizzaBuilder#fill',
      message: 'No cart item found for pizza while attempting to edit pizza',
    });
    // The builder was cleared above, so a missing line or a failed edit still leaves the customer
    // with the menu's pizza.
    actions.setPizza({ pizzaBuilder });
  });

  // Being undefined during a fetch makes the effect below run after each refetch, even if the
  // answer is the same object as before.
  const loaded = isSuccess && !isFetching ? data : undefined;
  useEffect(() => {
    if (loaded) void fill();
  }, [loaded, start]);

  return { isError, isFetching, isLoading, refetch };
}

/** Counts how often the screen was opened without a pizza. 0 if the quick view has already loaded it. */
function useStart(isHandedOver: boolean, clear: () => void): number {
  const navigation = useNavigation();
  const { getState } = useAppStore();
  const [start, setStart] = useState(isHandedOver ? 0 : 1);

  // Another screen may have left a pizza in the builder.
  const prepare = useEffectEvent(() => {
    if (!isHandedOver) clear();
  });
  useEffect(() => prepare(), []);

  useEffect(
    () =>
      navigation.addListener('focus', () => {
        // The state is read at the moment of focus. For a pizza that was handed over, the count
        // goes from 0 to 1 here once the builder is empty, and that lets the query start.
        if (!getState().pizzaBuilder.builder.id) setStart((count) => count + 1);
      }),
    [navigation, getState],
  );
  return start;
}
