import type { FavoriteOrder, HistoricalOrder } from './cartHelpers';
import {
  createCustomerCart,
  getCart,
  reassignCustomerCart,
  resetCustomerCart,
  updateCart,
  type CartReassignment,
} from './cartLifecycle';
import type { BuilderItem, CartLineUpdate, PriceRequest } from './cartLines';
import { addBuilderItemToCart, addCartItem, deleteCartItem, priceCart, updateCartItem } from './cartLines';
import {
  applyLoyaltyOffer,
  applyPromoCode,
  removePromoCode,
  updateCartRecipient,
  updateTip,
  type LoyaltyOfferRequest,
} from './cartOffers';
import { addFavoriteOrder, addHistoricalOrder } from './pastOrders';
import { orderApiPromotion } from './promotionRequests';
import type { Cart, CartCreationRequest, CartRecipient } from '../../model/cart';
import type { CartItemInput } from '../../model/cartInput';

/**
 * The cart service. Whatever reads or changes the cart leaves it in the order slice, the newest state last, however late
 * an answer comes. Those that invalidate "Cart" have the screens read the cart again.
 */
export const orderApiCart = orderApiPromotion.injectEndpoints({
  endpoints: ({ mutation, query }) => ({
    createCustomerCart: mutation<Cart, CartCreationRequest | CartItemInput[]>({
      queryFn: createCustomerCart,
    }),
    getCart: query<Cart, string | void>({ queryFn: getCart, providesTags: ['Cart'] }),
    reassignCustomerCart: mutation<Cart, CartReassignment>({ queryFn: reassignCustomerCart }),
    resetCustomerCart: mutation<Cart, void>({ queryFn: resetCustomerCart, invalidatesTags: ['Cart'] }),
    updateCart: mutation<Cart, { cartId?: string; inputs: CartItemInput[] }>({
      queryFn: updateCart,
      invalidatesTags: ['Cart'],
    }),

    addBuilderItemToCart: mutation<Cart, BuilderItem>({
      queryFn: addBuilderItemToCart,
      invalidatesTags: ['Cart'],
    }),
    addCartItem: mutation<Cart, { cartId?: string; item: CartItemInput }>({
      queryFn: addCartItem,
      invalidatesTags: ['Cart'],
    }),
    updateCartItem: mutation<Cart, CartLineUpdate>({ queryFn: updateCartItem, invalidatesTags: ['Cart'] }),
    deleteCartItem: mutation<Cart, { cartItemId: string; cartId?: string }>({
      queryFn: deleteCartItem,
      invalidatesTags: ['Cart'],
    }),
    priceCart: mutation<{ price: number }, PriceRequest>({ queryFn: priceCart }),

    applyPromoCode: mutation<Cart, string>({ queryFn: applyPromoCode }),
    removePromoCode: mutation<Cart, string>({ queryFn: removePromoCode }),
    applyLoyaltyOffer: mutation<Cart, LoyaltyOfferRequest>({
      queryFn: applyLoyaltyOffer,
      invalidatesTags: ['Cart'],
    }),
    updateTip: mutation<Cart, number>({ queryFn: updateTip }),
    updateCartRecipient: mutation<Cart, CartRecipient>({
      queryFn: updateCartRecipient,
      invalidatesTags: ['Cart'],
    }),

    addFavoriteOrder: mutation<Cart, FavoriteOrder>({ queryFn: addFavoriteOrder, invalidatesTags: ['Cart'] }),
    addHistoricalOrder: mutation<Cart, HistoricalOrder>({
      queryFn: addHistoricalOrder,
      invalidatesTags: ['Cart'],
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
