/** What a builder's button does with the result. */
export const UpdateModes = {
  addToCart: 'addToCart',
  /** Replaces a line that is no deal. */
  updateCart: 'updateCart',
  /** Fills one step of the deal being built. */
  addToDeal: 'addToDeal',
  /** The same, while the deal is a line being edited. */
  updateDeal: 'updateDeal',
  /** Fills the only step of a deal, and adds the deal. */
  addDealToCart: 'addDealToCart',
  /** The same for a deal that is a line already. */
  updateDealInCart: 'updateDealInCart',
} as const;
export type UpdateModes = (typeof UpdateModes)[keyof typeof UpdateModes];

export type UpdateModeFlags = {
  isDeal?: boolean;
  isCartItem?: boolean;
  isSingleStepDeal?: boolean;
  isSingleStepWingDeal?: boolean;
};

export function getUpdateMode(flags: UpdateModeFlags): UpdateModes {
  const { isDeal, isCartItem, isSingleStepDeal, isSingleStepWingDeal } = flags;
  if (isCartItem) {
    if (isSingleStepDeal) return UpdateModes.updateDealInCart;
    return isDeal ? UpdateModes.updateDeal : UpdateModes.updateCart;
  }
  if (isSingleStepDeal || isSingleStepWingDeal) return UpdateModes.addDealToCart;
  return isDeal ? UpdateModes.addToDeal : UpdateModes.addToCart;
}
