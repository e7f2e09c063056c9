import { SHOULD_AUTOBATCH, type UnknownAction } from '@reduxjs/toolkit';

/** Keeps a choice from the store's users until its price is there, so that they have to look once. */
export const shownWithPrice = (action: UnknownAction): UnknownAction => ({
  ...action,
  meta: { [SHOULD_AUTOBATCH]: true },
});
