import { keepCart, requestKorvuCart } from './cartRequest';
import { orderApiPastOrders } from './pastOrders';
import {
  cartWarnings,
  fetchPromotion,
  heldPromotions,
  isKnownPromotionNotApplied,
} from './promotionRequests';
import type { Cart, CartRecipient } from '../model/cart';
import { CartWarningType, type LoyaltyOfferOperation } from '../model/cartEnums';
import { coreState, type RequestApi } from '../network/requestTypes';
import { OrderActions } from '../store/orderSlice';

/**
 * The cart service. Promo codes, rewards, tip and recipient, added here, live on the commerce platform; for the legacy
 * service they stay on the phone.
 */
export const orderApiCart = orderApiPastOrders.injectEndpoints({
  endpoints: (builder) => ({
    applyPromoCode: builder.mutation<Cart, string>({
      queryFn: (code, api, _options, send) => {
        if (!coreState(api).coreConfig.isKorvuEcomm) return storedCart(api);
        return requestKorvuCart({ url: promoCodePath(code), method: 'post' }, api, send, async (cart) => {
          const warning = cartWarnings(cart).find(
            (entry) => entry.code === code && isKnownPromotionNotApplied(entry),
          );
          if (warning?.promotionId) await fetchPromotion(warning.promotionId, api);
          return heldPromotions(api);
        });
      },
      onQueryStarted: keepCart,
    }),

    removePromoCode: builder.mutation<Cart, string>({
      queryFn: (code, api, _options, send) => {
        if (!coreState(api).coreConfig.isKorvuEcomm) return storedCart(api);
        return requestKorvuCart({ url: promoCodePath(code), method: 'delete' }, api, send, () => {
          const remaining = heldPromotions(api).filter(
            ({ privateMetafields }) =>
              !privateMetafields.some(({ key, value }) => promoCodeKeys.includes(key) && value === code),
          );
          if (remaining.length) api.dispatch(OrderActions.setPromotions(remaining));
          return remaining;
        });
      },
      onQueryStarted: keepCart,
    }),

    applyLoyaltyOffer: builder.mutation<Cart, { loyaltyOfferId: string; operation: LoyaltyOfferOperation }>({
      queryFn: (offer, api, _options, send) => {
        if (!coreState(api).coreConfig.isKorvuEcomm) return storedCart(api);
        const request = { url: '/carts/loyalty', method: 'post', data: offer } as const;
        return requestKorvuCart(request, api, send, async (cart) => {
          const warning = cartWarnings(cart).find(
            (entry) =>
              entry.__typename === CartWarningType.LoyaltyOfferNotApplied &&
              entry.loyaltyOffer?.loyaltyOfferId === offer.loyaltyOfferId,
          );
          if (warning?.promotionId) await fetchPromotion(warning.promotionId, api, true);
          return heldPromotions(api);
        });
      },
      invalidatesTags: ['Cart'],
      onQueryStarted: keepCart,
    }),

    /** Cents. */
    updateTip: builder.mutation<Cart, number>({
      queryFn: (tip, api, _options, send) => {
        if (!coreState(api).coreConfig.isKorvuEcomm) return storedCart(api, { tip });
        const data = { amount: tip, currencyCode: 'USD' };
        return requestKorvuCart({ url: '/carts/tip', method: 'put', data }, api, send, () =>
          heldPromotions(api),
        );
      },
      onQueryStarted: keepCart,
    }),

    updateCartRecipient: builder.mutation<Cart, CartRecipient>({
      queryFn: (recipient, api, _options, send) => {
        if (!coreState(api).coreConfig.isKorvuEcomm) {
          return storedCart(api, { recipient }, 'No cart found.');
        }
        const request = { url: '/carts/recipient', method: 'put', data: recipient } as const;
        return requestKorvuCart(request, api, send, () => heldPromotions(api));
      },
      invalidatesTags: ['Cart'],
      onQueryStarted: keepCart,
    }),
  }),
});

export const {
  useAddCartItemMutation,
  useAddFavoriteOrderMutation,
  useAddHistoricalOrderMutation,
  useApplyLoyaltyOfferMutation,
  useApplyPromoCodeMutation,
  useCreateCustomerCartMutation,
  useDeleteCartItemMutation,
  useGetCartQuery,
  useGetPromotionQuery,
  usePriceCartMutation,
  useReassignCustomerCartMutation,
  useRemovePromoCodeMutation,
  useResetCustomerCartMutation,
  useUpdateCartItemMutation,
  useUpdateCartMutation,
  useUpdateCartRecipientMutation,
  useUpdateTipMutation,
} = orderApiCart;

/** The metafields by which a promotion's definition names its promo code. */
const promoCodeKeys: readonly string[] = ['coupon-code', 'fake-coupon-code'];

function promoCodePath(code: string): string {
  return `/carts/promocode/${encodeURIComponent(code)}`;
}

function storedCart(api: RequestApi, changes: Partial<Cart> = {}, absence = 'No cart found') {
  const { cart } = coreState(api).order;
  return cart ? { data: { ...cart, ...changes } } : { error: absence };
}
