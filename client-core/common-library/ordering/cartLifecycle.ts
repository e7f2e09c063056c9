import { transformCartItemInputToBvdCartItem } from './bvdCartItem';
import { cartPath, keepCart, localization, requestBvdCart, requestKorvuCart } from './cartRequest';
import {
  cartWarnings,
  fetchPromotion,
  heldPromotions,
  holdsPromotion,
  isKnownPromotionNotApplied,
  orderApiPromotion,
} from './promotionRequests';
import type { Cart, CartCreationRequest, KorvuCartRecord } from '../model/cart';
import { CartWarningType } from '../model/cartEnums';
import type { CartItemInput } from '../model/cartInput';
import type { PromotionDefinition } from '../model/promotion';
import { coreState, type RequestApi } from '../network/requestTypes';
import { snakeToCamel } from '../network/snakeToCamel';
import { OrderActions } from '../store/orderSlice';

/** Makes, reads, hands over and empties the customer's cart. */
export const orderApiCartLifecycle = orderApiPromotion.injectEndpoints({
  endpoints: (builder) => ({
    /** The commerce platform takes a record, the legacy service the lines to start with. */
    createCustomerCart: builder.mutation<Cart, CartCreationRequest | CartItemInput[]>({
      queryFn: (input, api, _options, send) => {
        const request = { url: '/carts', method: 'post' } as const;
        if (coreState(api).coreConfig.isKorvuEcomm) {
          return requestKorvuCart({ ...request, data: input }, api, send);
        }
        const lines = Array.isArray(input) ? input : [];
        const items = lines.map(transformCartItemInputToBvdCartItem);
        return requestBvdCart({ ...request, data: { items } }, api, send);
      },
      async onQueryStarted(_input, { dispatch, queryFulfilled }) {
        try {
          const { data } = await queryFulfilled;
          dispatch(OrderActions.setCartId(data.cartId ?? ''));
          dispatch(OrderActions.setCart(data));
        } catch {
          // The caller gets the error, and the stored cart stays as it was.
        }
      },
    }),

    /** On the commerce platform the customer's token names the cart: the id only keys the cache. */
    getCart: builder.query<Cart, string | void>({
      queryFn: (cartId, api, _options, send) => {
        const { coreConfig, order } = coreState(api);
        if (!coreConfig.isKorvuEcomm) {
          return requestBvdCart({ url: cartPath(cartId || order.cartId), method: 'get' }, api, send);
        }
        return requestKorvuCart({ url: '/carts', method: 'get' }, api, send, (cart) =>
          promotionsOf(cart, api),
        );
      },
      providesTags: ['Cart'],
      onQueryStarted: keepCart,
    }),

    /**
     * Moves a guest's cart to the customer who signs in. The result is not for keeping: its warnings have lost the names
     * of their members. Read the cart anew.
     */
    reassignCustomerCart: builder.mutation<Cart, { newCustomerID: string; currentCustomerID: string }>({
      queryFn: async (data, api, _options, send) => {
        const request = { url: '/carts/reassign', method: 'put', data, headers: localization(api) } as const;
        const result = await requestKorvuCart(request, api, send);
        if ('error' in result) return result;
        api.dispatch(OrderActions.setCartId(result.data.cartId ?? ''));
        return { data: snakeToCamel<Cart>(result.data) };
      },
    }),

    resetCustomerCart: builder.mutation<Cart, void>({
      queryFn: (_argument, api, _options, send) => {
        const { coreConfig, order } = coreState(api);
        if (coreConfig.isKorvuEcomm) {
          return requestKorvuCart({ url: '/carts/clear', method: 'post' }, api, send);
        }
        const data = { items: [] };
        return requestBvdCart({ url: cartPath(order.cartId), method: 'put', data }, api, send);
      },
      invalidatesTags: ['Cart'],
      onQueryStarted: keepCart,
    }),

    /** Replaces all lines, on the legacy service only. */
    updateCart: builder.mutation<Cart, { cartId?: string; inputs: CartItemInput[] }>({
      queryFn: ({ cartId, inputs }, api, _options, send) => {
        const url = cartPath(cartId || coreState(api).order.cartId);
        const items = inputs.map(transformCartItemInputToBvdCartItem);
        return requestBvdCart({ url, method: 'put', data: { items } }, api, send);
      },
      invalidatesTags: ['Cart'],
      onQueryStarted: keepCart,
    }),
  }),
});

async function promotionsOf(cart: KorvuCartRecord, api: RequestApi): Promise<PromotionDefinition[]> {
  const promotionIds = cartWarnings(cart)
    .filter(
      (warning) =>
        warning.__typename === CartWarningType.LoyaltyOfferNotApplied || isKnownPromotionNotApplied(warning),
    )
    .flatMap((warning) => warning.promotionId ?? []);
  for (const promotionId of new Set(promotionIds)) {
    if (!holdsPromotion(api, promotionId)) await fetchPromotion(promotionId, api);
  }
  return heldPromotions(api);
}
