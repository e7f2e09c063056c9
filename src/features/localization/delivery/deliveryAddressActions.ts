/** What becomes of an address that the customer gives. */
export const DeliveryAddressActions = {
  /** Saved, then delivered to. */
  ADD: 'ADD',
  EDIT: 'EDIT',
  /** Delivered to without being saved. */
  LOCALIZE: 'LOCALIZE',
  /** No choice of the customer's: names the search for a store where it fails. */
  SEARCH: 'SEARCH',
} as const;
export type DeliveryAddressActions = (typeof DeliveryAddressActions)[keyof typeof DeliveryAddressActions];
