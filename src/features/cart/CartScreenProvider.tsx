import { createContext, type ReactNode, use } from 'react';
import { useCartScreen } from './useCartScreen';

export { defaultEditItem, type EditCartItemState } from './useCartScreen';

export type CartScreenController = ReturnType<typeof useCartScreen>;
export type YourOrderActions = CartScreenController['yourOrderActions'];

const Controller = createContext({} as CartScreenController);

/** Holds the state of one visit to the cart for all of its sections. */
export function ProvideCartScreenController({ children }: { children: ReactNode }) {
  return <Controller value={useCartScreen()}>{children}</Controller>;
}

export const useCartScreenController = (): CartScreenController => use(Controller);
