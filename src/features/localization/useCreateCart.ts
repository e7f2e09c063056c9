import {
  type Cart,
  type CartCreationRequest,
  isSessionEnded,
  useCreateCustomerCartMutation,
} from 'client-core';
import { endInTime } from '#/foundation/endInTime';
import { showToast } from '#/platform/toast';

type CartCreation = {
  payload: CartCreationRequest;
  /** For a cart that the customer hasn't asked for: its failure isn't told. */
  isSilent?: boolean;
};

/** Makes the cart at a store; the core keeps it as the order's cart. */
export function useCreateCart() {
  const [createCustomerCart, { isLoading }] = useCreateCustomerCartMutation();

  /** Gives the cart, or nothing when there is none. */
  const createCart = async ({ payload, isSilent = false }: CartCreation): Promise<Cart | undefined> => {
    const { data: cart, error } = await endInTime(createCustomerCart(payload));
    if (error && !isSilent && !isSessionEnded(error)) {
      showToast({
        type: 'errorToast',
        text1: 'Cart Creation Failed',
        text2: 'Cart could not be created',
      });
    }
    return cart;
  };

  return { createCart, isLoading };
}
