/*
 * Calls the cart screen's hook once for each provider and shares that one result with the sections
 * below it through a context.
 */
import { createContext, type ReactNode, use } from 'react';
import { useCartScreen } from './useCartScreen';

export { defaultEditItem, type EditCartItemState } from './useCartScreen';

export type CartScreenController = ReturnType<typeof useCartScreen>;
export type YourOrderActions = CartScreenController['yourOrderActions'];

/**
 * Outside the provider this empty object is read, so each field is undefined.
 */
const Controller = createContext({} as CartScreenController);

/** Provides the state of the cart screen to its sections. */
export function ProvideCartScreenController({ children }: { children: ReactNode }) {
  return <Controller value={useCartScreen()}>{children}</Controller>;
}

export const useCartScreenController = (): CartScreenController => use(Controller);
