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
  /** Nobody is there to ask for another choice in place of what is sold out. */
  choosesItself: boolean;
};

/** Fetches what can be chosen for the pizza, and starts building it. */
export function useLoadedPizza({ task, itemId, actions, choosesItself }: Options) {
  const { cartItemId, dealId, dealStep, defaults, isHandedOver, keptPizza, lineupItem, promotionDefinition } =
    task;
  const storeNumber = useAppSelector(orderSelectors.storeNumberSelector) ?? '';
  const dispatch = useCustomDispatch();
  const hasComeIn = useScreenIsFocused();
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
  const pizzaBuilder = offer && defaults ? withDefaults(offer, defaults) : offer;
  const line = useAppSelector(orderSelectors.cartItemsSelector)?.find(
    (item) => item.cartItemId === cartItemId,
  );

  const fill = useEffectEvent(async () => {
    if (!pizzaBuilder) return;
    // Instructions for the pizza before would stay.
    actions.clearPizzaBuilder();
    if (!cartItemId || dealStep) {
      actions.setPizza({ pizzaBuilder, includeRules: dealStep?.rules ?? [] });
      if (keptPizza) actions.editDealPizzaBuilder({ cartItemId, state: keptPizza });
      if (choosesItself) dispatch(chooseWhatIsInStock());
      // The menu's own price is that of its own size.
      if (defaults) void dispatch(pricePizza());
      return;
    }
    if (line && editPizza.fulfilled.match(await actions.editPizzaBuilder(line))) return;
    recordAppError({
      file: 'usePizzaBuilder',
      location: 'usePizzaBuilder#fill',
      message: 'No cart item found for pizza while attempting to edit pizza',
    });
    actions.setPizza({ pizzaBuilder });
  });

  const loaded = isSuccess && !isFetching ? data : undefined;
  useEffect(() => {
    if (loaded) void fill();
  }, [loaded, start]);

  return { isError, isFetching, isLoading, refetch };
}

/** Counts how often the screen has come up without a pizza: 0 where the quick view has handed one over. */
function useStart(isHandedOver: boolean, clear: () => void): number {
  const navigation = useNavigation();
  const { getState } = useAppStore();
  const [start, setStart] = useState(isHandedOver ? 0 : 1);

  // Another screen may have left its pizza behind.
  const prepare = useEffectEvent(() => {
    if (!isHandedOver) clear();
  });
  useEffect(() => prepare(), []);

  useEffect(
    () =>
      navigation.addListener('focus', () => {
        if (!getState().pizzaBuilder.builder.id) setStart((count) => count + 1);
      }),
    [navigation, getState],
  );
  return start;
}
