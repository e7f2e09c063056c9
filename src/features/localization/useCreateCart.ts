import {
  type Cart,
  type CartCreationRequest,
  isSessionEnded,
  useCreateCustomerCartMutation,
} from 'client-core';
import { endInTime } from '#/foundation/endInTime';
import { triggerMutationWrapper } from '#/foundation/triggerMutationWrapper';
import { showToast } from '#/platform/toast';

type CartCreation = {
  payload: CartCreationRequest;
  /** For a cart that the customer hasn't asked for: its failure isn't told. */
  isSilent?: boolean;
  onSuccess?: (cart: Cart) => void;
  onError?: () => void;
};

/** Makes the cart at a store; the core keeps it as the order's cart. */
export function useCreateCart() {
  const [createCustomerCart, { isLoading }] = useCreateCustomerCartMutation();

  /** Gives the cart, or nothing when there is none. */
  const createCart = async ({
    payload,
    isSilent = false,
    onSuccess,
    onError,
  }: CartCreation): Promise<Cart | undefined> => {
    let cart: Cart | undefined;
    await triggerMutationWrapper(endInTime(createCustomerCart(payload)), {
      onSuccess: (created) => {
        cart = created;
        onSuccess?.(created);
      },
      onError: (error) => {
        if (!isSilent && !isSessionEnded(error)) {
          showToast({
            type: 'errorToast',
            text1: 'Cart Creation Failed',
            text2: 'Cart could not be created',
          });
        }
        onError?.();
      },
    });
    return cart;
  };

  return { createCart, isLoading };
}
