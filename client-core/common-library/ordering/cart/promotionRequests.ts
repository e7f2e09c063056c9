import type { CartWarning, KorvuCartRecord } from '../../model/cart';
import { CartWarningType, PromotionNotAppliedReasonType } from '../../model/cartEnums';
import type { PromotionDefinition } from '../../model/promotion';
import { orderApi } from '../../network/orderApi';
import { coreState, type RequestApi } from '../../network/requestTypes';
import { orFail, soundRecord } from '../../network/soundReply';
import { OrderActions } from '../../store/orderSlice';

/** The definitions of promotions in the cart's warnings. Once fetched, they are kept in the order slice. */
export const orderApiPromotion = orderApi.injectEndpoints({
  endpoints: (builder) => ({
    getPromotion: builder.query<PromotionDefinition, string>({
      query: (promotionId) => ({
        url: `/promotions/${encodeURIComponent(promotionId)}`,
        method: 'get',
        isKorvu: true,
      }),
      transformResponse: (reply) => orFail(soundRecord(reply, 'promotion')),
      keepUnusedDataFor: Infinity,
      async onQueryStarted(_promotionId, { dispatch, getState, queryFulfilled }) {
        try {
          const { data } = await queryFulfilled;
          keepPromotion(data, { dispatch, getState });
        } catch {
          // The caller gets the error, and the definitions stay as they were.
        }
      },
    }),
  }),
});

export function heldPromotions(api: Pick<RequestApi, 'getState'>): PromotionDefinition[] {
  return coreState(api).order.promotionDefinitions ?? [];
}

/** When a removed code is entered again, its definition comes from the cache, without another request. */
export async function fetchPromotion(
  promotionId: string,
  api: RequestApi,
  forceRefetch = false,
): Promise<void> {
  const { getPromotion } = orderApiPromotion.endpoints;
  const { data } = await api.dispatch(getPromotion.initiate(promotionId, { forceRefetch, subscribe: false }));
  if (data && !holdsPromotion(api, promotionId)) keepPromotion(data, api);
}

export function holdsPromotion(api: Pick<RequestApi, 'getState'>, promotionId: string): boolean {
  return heldPromotions(api).some((definition) => definition.promotionId === promotionId);
}

export function cartWarnings(cart: KorvuCartRecord): CartWarning[] {
  return (cart.warnings ?? []).filter((warning) => warning !== null);
}

/** A code that the service doesn't know has no promotion to fetch. */
export function isKnownPromotionNotApplied(warning: CartWarning): boolean {
  return (
    warning.__typename === CartWarningType.PromotionNotApplied &&
    !warning.reasons?.some(
      (reason) => reason.__typename === PromotionNotAppliedReasonType.RedemptionCodeNotFound,
    )
  );
}

function keepPromotion(definition: PromotionDefinition, api: RequestApi) {
  const others = heldPromotions(api).filter(({ promotionId }) => promotionId !== definition.promotionId);
  api.dispatch(OrderActions.setPromotions([...others, definition]));
}
