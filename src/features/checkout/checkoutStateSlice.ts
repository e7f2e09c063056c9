import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** The gift card applied at checkout. Kept in memory only, its PIN above all. */
export type AppliedGiftCard = {
  /** Cents. */
  balance: number;
  cardNumber: string;
  pin: string;
  /** As the balance check returned them; a card without them isn't applied. */
  lastFour: string;
};

export type CheckoutState = { giftCard: AppliedGiftCard };

export const INITIAL_CHECKOUT_STATE: CheckoutState = {
  giftCard: { balance: 0, cardNumber: '', pin: '', lastFour: '' },
};

export const CheckoutStateSlice = createSlice({
  name: 'checkoutState',
  initialState: INITIAL_CHECKOUT_STATE,
  reducers: {
    updateGiftCard: (state, { payload }: PayloadAction<AppliedGiftCard>) => {
      state.giftCard = payload;
    },
    removeGiftCard: (state) => {
      state.giftCard = INITIAL_CHECKOUT_STATE.giftCard;
    },
    onOrderSuccess: () => INITIAL_CHECKOUT_STATE,
  },
});

export const { actions: CheckoutStateActions, reducer: CheckoutStateReducer } = CheckoutStateSlice;
export const { updateGiftCard, removeGiftCard, onOrderSuccess } = CheckoutStateActions;
