/*
 * Registers the customer-facing cart endpoints on the API that already carries the promotion
 * query, and exports the React hooks for both. An endpoint holds no request logic of its own: its
 * queryFn is either one request function or a pair joined by byBackEnd, the second of the pair
 * coming from the legacy module. Both halves of a pair take the same argument and yield the same
 * result type, so a screen calls one hook whichever half runs. Reading and changing meet in the
 * 'Cart' tag: getCart provides it, and a successful change that uses changedCart invalidates it,
 * which makes a getCart query in use run again.
 */
import {
  createCustomerCart,
  getCart,
  reassignCustomerCart,
  resetCustomerCart,
  type CartReassignment,
} from './cartLifecycle';
import type { BuilderItem, CartLineUpdate } from './cartLines';
import { addBuilderItemToCart, addCartItem, deleteCartItem, updateCartItem } from './cartLines';
import {
  applyLoyaltyOffer,
  applyPromoCode,
  removePromoCode,
  updateCartRecipient,
  updateTip,
  type LoyaltyOfferRequest,
} from './cartOffers';
import { orderApiPromotion } from './promotionRequests';
import type { Cart, CartCreationRequest, CartRecipient } from '../../model/cart';
import type { CartItemInput } from '../../model/cartInput';
import { byBackEnd } from '../../network/byBackEnd';
import type { FavoriteOrder, HistoricalOrder } from '../legacy/cartHelpers';
import * as legacy from '../legacy/cartRequests';
import { addFavoriteOrder, addHistoricalOrder } from '../legacy/pastOrders';

/** Makes the screens read the cart again, except after a failed change, when it has already been read. */
const changedCart = (_cart: Cart | undefined, error: unknown) => (error ? [] : (['Cart'] as const));

/**
 * The cart service. Every request that reads or changes the cart stores it in the order slice. A late reply never
 * replaces a newer cart.
 */
export const orderApiCart = orderApiPromotion.injectEndpoints({
  // Creating or reassigning a cart, entering or removing a promo code and setting the tip
  // invalidate nothing, so a getCart query in use does not run again after them, and other readers
  // see the result through the order slice. Pricing invalidates nothing either, since it yields a
  // price and no cart. A change that gets changedCart costs one more read when it succeeds and
  // none when it fails.
  endpoints: ({ mutation, query }) => ({
    createCustomerCart: mutation<Cart, CartCreationRequest | CartItemInput[]>({
      queryFn: byBackEnd(createCustomerCart, legacy.createCustomerCart),
    }),
    getCart: query<Cart, string | void>({
      queryFn: byBackEnd(getCart, legacy.getCart),
      providesTags: ['Cart'],
    }),
    reassignCustomerCart: mutation<Cart, CartReassignment>({ queryFn: reassignCustomerCart }),
    resetCustomerCart: mutation<Cart, void>({
      queryFn: byBackEnd(resetCustomerCart, legacy.resetCustomerCart),
      invalidatesTags: changedCart,
    }),
    updateCart: mutation<Cart, { cartId?: string; inputs: CartItemInput[] }>({
      queryFn: legacy.updateCart,
      invalidatesTags: changedCart,
    }),

    addBuilderItemToCart: mutation<Cart, BuilderItem>({
      queryFn: byBackEnd(addBuilderItemToCart, legacy.addBuilderItemToCart),
      invalidatesTags: changedCart,
    }),
    addCartItem: mutation<Cart, { cartId?: string; item: CartItemInput }>({
      queryFn: byBackEnd(addCartItem, legacy.addCartItem),
      invalidatesTags: changedCart,
    }),
    updateCartItem: mutation<Cart, CartLineUpdate>({
      queryFn: byBackEnd(updateCartItem, legacy.updateCartItem),
      invalidatesTags: changedCart,
    }),
    deleteCartItem: mutation<Cart, { cartItemId: string; cartId?: string }>({
      queryFn: byBackEnd(deleteCartItem, legacy.deleteCartItem),
      invalidatesTags: changedCart,
    }),
    priceCart: mutation<{ price: number }, legacy.PriceRequest>({ queryFn: legacy.priceCart }),

    applyPromoCode: mutation<Cart, string>({ queryFn: byBackEnd(applyPromoCode, legacy.storedCart) }),
    removePromoCode: mutation<Cart, string>({ queryFn: byBackEnd(removePromoCode, legacy.storedCart) }),
    applyLoyaltyOffer: mutation<Cart, LoyaltyOfferRequest>({
      queryFn: byBackEnd(applyLoyaltyOffer, legacy.storedCart),
      invalidatesTags: changedCart,
    }),
    updateTip: mutation<Cart, number>({ queryFn: byBackEnd(updateTip, legacy.updateTip) }),
    updateCartRecipient: mutation<Cart, CartRecipient>({
      queryFn: byBackEnd(updateCartRecipient, legacy.updateCartRecipient),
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

/**
 * Redux Toolkit derives these names from the endpoint keys, so renaming an endpoint renames its
 * hook. useGetPromotionQuery is available here because injectEndpoints extends the promotion API
 * and returns that same instance with both sets of endpoints.
 */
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
