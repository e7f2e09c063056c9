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
  /** Shows no error, for carts that the customer didn't ask for. */
  isSilent?: boolean;
};

/** Creates a cart at a store. The core stores it as the current cart. */
export function useCreateCart() {
  const [createCustomerCart, { isLoading }] = useCreateCustomerCartMutation();

  /** Returns the cart, or nothing if it couldn't be created. */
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
