/** What to do with an address. */
export const DeliveryAddressActions = {
  /** Save the address, then order to it. */
  ADD: 'ADD',
  EDIT: 'EDIT',
  /** Order to the address without saving it. */
  LOCALIZE: 'LOCALIZE',
  /** Not an action of the customer; only identifies a failed store search. */
  SEARCH: 'SEARCH',
} as const;
export type DeliveryAddressActions = (typeof DeliveryAddressActions)[keyof typeof DeliveryAddressActions];
