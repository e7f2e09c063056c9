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

export type CheckoutState = {
  giftCard: AppliedGiftCard;
  /** From the press until the order is placed or has failed, whatever screen shows by then. */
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
