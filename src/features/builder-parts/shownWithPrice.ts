import { SHOULD_AUTOBATCH, type UnknownAction } from '@reduxjs/toolkit';

/** Delays the notification of the store's subscribers, so that a choice and its new price cause a single render. */
export const shownWithPrice = (action: UnknownAction): UnknownAction => ({
  ...action,
  meta: { [SHOULD_AUTOBATCH]: true },
});
