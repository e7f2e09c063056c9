import type { Cart } from './services/carts';
import type { Customer } from './services/customers';
import type { Order } from './services/orders';
import type { Payments } from './services/paymentsMemory';

/** Everything that one running set of services remembers. */
export type World = {
  now: () => Date;
  /** Stores keep their opening hours; otherwise they never close, so that an order goes through at any time. */
  storesClose: boolean;
  /** Every store is closed until tomorrow. */
  areStoresShut: boolean;
  customers: Map<string, Customer>;
  revokedTokens: Set<string>;
  signIns: Map<string, PendingSignIn>;
  /** By customer id. */
  carts: Map<string, Cart>;
  orders: Map<string, Order>;
  payments: Payments;
};

/** Waits for the app to exchange its code. */
type PendingSignIn = { customerId: string; challenge: string; redirect: string };
