import { type RouteProp, useRoute } from '@react-navigation/native';
import type {
  DealInfo,
  PizzaBuilderParams,
  PizzaInterstitialModalParams,
} from '#/navigation/routeParameters';

/** The parameters of either screen. Those that only the other one has are undefined. */
type Params = PizzaBuilderParams & Omit<PizzaInterstitialModalParams, keyof PizzaBuilderParams>;

/** Reads from the route which pizza to build, and whether it is for a deal or a cart line. */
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
    /** The quick view has already loaded the pizza. */
    isHandedOver: !fromModal && Boolean(params.fromInterstitial),
    /** The pizza that was chosen for the previous step. */
    keptPizza: fromModal ? undefined : params.dealPizzaBuilderState,
    dealId,
    dealName,
    dealStep,
    dealStepIndex,
  };
}

export type PizzaTask = ReturnType<typeof usePizzaTask>;
