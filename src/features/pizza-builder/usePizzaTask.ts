import { type RouteProp, useRoute } from '@react-navigation/native';
import type {
  DealInfo,
  PizzaBuilderParams,
  PizzaInterstitialModalParams,
} from '#/navigation/routeParameters';

/** Either screen's parameters; of what only the other one has, there is nothing. */
type Params = PizzaBuilderParams & Omit<PizzaInterstitialModalParams, keyof PizzaBuilderParams>;

/** Reads from the route which pizza is built, and for what. */
export function usePizzaTask(fromModal: boolean) {
  const { params } = useRoute<RouteProp<Record<string, Params>>>();
  const deal: Partial<DealInfo> = (fromModal ? params.dealInfo : params) ?? {};
  const { dealId, dealName, dealStep, dealStepIndex = 0 } = deal;
  return {
    navParams: params,
    itemId: params.itemId,
    cartItemId: params.cartItemId,
    lineupItem: params.lineupItem,
    promotionDefinition: params.promotionDefinition,
    defaults: params.defaults,
    /** The quick view has loaded the pizza already. */
    isHandedOver: !fromModal && Boolean(params.fromInterstitial),
    /** The pizza chosen for the step before. */
    keptPizza: fromModal ? undefined : params.dealPizzaBuilderState,
    dealId,
    dealName,
    dealStep,
    dealStepIndex,
  };
}

export type PizzaTask = ReturnType<typeof usePizzaTask>;
