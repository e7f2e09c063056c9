import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** The gift card applied at checkout. Kept in memory only, its PIN above all. */
export type AppliedGiftCard = {
  /** Cents. */
  balance: number;
  cardNumber: string;
  pin: string;
  /** As returned by the balance check. Empty if no card is applied. */
  lastFour: string;
};

export type CheckoutState = {
  giftCard: AppliedGiftCard;
  /** True from the press until the order is placed or has failed, even if the customer leaves the screen. */
  isPlacingOrder?: boolean;
};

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
    setIsPlacingOrder: (state, { payload }: PayloadAction<boolean>) => {
      state.isPlacingOrder = payload;
    },
    onOrderSuccess: ({ isPlacingOrder }) => ({ ...INITIAL_CHECKOUT_STATE, isPlacingOrder }),
  },
});

export const { actions: CheckoutStateActions, reducer: CheckoutStateReducer } = CheckoutStateSlice;
export const { updateGiftCard, removeGiftCard, setIsPlacingOrder, onOrderSuccess } = CheckoutStateActions;
