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

/** Has the screens read the cart again, unless the change failed: then it has been read already. */
const changedCart = (_cart: Cart | undefined, error: unknown) => (error ? [] : (['Cart'] as const));

/**
 * The cart service. Whatever reads or changes the cart leaves it in the order slice, the newest state last, however late
 * an answer comes.
 */
export const orderApiCart = orderApiPromotion.injectEndpoints({
  endpoints: ({ mutation, query }) => ({
    createCustomerCart: mutation<Cart, CartCreationRequest | CartItemInput[]>({
      queryFn: createCustomerCart,
    }),
    getCart: query<Cart, string | void>({ queryFn: getCart, providesTags: ['Cart'] }),
    reassignCustomerCart: mutation<Cart, CartReassignment>({ queryFn: reassignCustomerCart }),
    resetCustomerCart: mutation<Cart, void>({ queryFn: resetCustomerCart, invalidatesTags: changedCart }),
    updateCart: mutation<Cart, { cartId?: string; inputs: CartItemInput[] }>({
      queryFn: updateCart,
      invalidatesTags: changedCart,
    }),

    addBuilderItemToCart: mutation<Cart, BuilderItem>({
      queryFn: addBuilderItemToCart,
      invalidatesTags: changedCart,
    }),
    addCartItem: mutation<Cart, { cartId?: string; item: CartItemInput }>({
      queryFn: addCartItem,
      invalidatesTags: changedCart,
    }),
    updateCartItem: mutation<Cart, CartLineUpdate>({ queryFn: updateCartItem, invalidatesTags: changedCart }),
    deleteCartItem: mutation<Cart, { cartItemId: string; cartId?: string }>({
      queryFn: deleteCartItem,
      invalidatesTags: changedCart,
    }),
    priceCart: mutation<{ price: number }, PriceRequest>({ queryFn: priceCart }),

    applyPromoCode: mutation<Cart, string>({ queryFn: applyPromoCode }),
    removePromoCode: mutation<Cart, string>({ queryFn: removePromoCode }),
    applyLoyaltyOffer: mutation<Cart, LoyaltyOfferRequest>({
      queryFn: applyLoyaltyOffer,
      invalidatesTags: changedCart,
    }),
    updateTip: mutation<Cart, number>({ queryFn: updateTip }),
    updateCartRecipient: mutation<Cart, CartRecipient>({
      queryFn: updateCartRecipient,
      invalidatesTags: changedCart,
    }),

    addFavoriteOrder: mutation<Cart, FavoriteOrder>({
      queryFn: addFavoriteOrder,
      invalidatesTags: changedCart,
    }),
    addHistoricalOrder: mutation<Cart, HistoricalOrder>({
      queryFn: addHistoricalOrder,
      invalidatesTags: changedCart,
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
