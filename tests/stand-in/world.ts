import type { Cart } from './services/carts';
import type { Customer } from './services/customers';
import type { Order } from './services/orders';
import type { Payments } from './services/paymentsMemory';

/** The state of the stand-in services. */
export type World = {
  now: () => Date;
  /** Whether stores have opening hours. Otherwise they never close, so that tests can order at any time. */
  storesClose: boolean;
  /** Whether every store is closed until tomorrow. */
  areStoresShut: boolean;
  customers: Map<string, Customer>;
  revokedTokens: Set<string>;
  signIns: Map<string, PendingSignIn>;
  /** By customer id. */
  carts: Map<string, Cart>;
  orders: Map<string, Order>;
  payments: Payments;
};

/** A sign-in whose code the app hasn't exchanged yet. */
type PendingSignIn = { customerId: string; challenge: string; redirect: string };
