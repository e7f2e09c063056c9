import { createAsyncThunk, createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { errorRecord } from '#/foundation/reporting/errorRecord';
import { type AppErrorRecord, recordAppError } from '#/foundation/reporting/errorReporting';
import { dismissCard, refreshContentCards } from '#/platform/marketing';
import type { RootState } from '#/state/rootState';
import { brazeApi, loadContentCards } from './brazeApi';
import type { BrazeClassicContentCard } from './brazeContentCard';

type BrazeState = {
  loadingCards: boolean;
  /** A card is being dismissed. */
  updatingCards: boolean;
  featuredCard?: BrazeClassicContentCard;
  /** Absent until the first list has loaded. */
  inboxCards?: BrazeClassicContentCard[];
};

export const INITIAL_BRAZE_STATE: BrazeState = { loadingCards: false, updatingCards: false };

/** Dismisses a card and reloads the cards. */
export const updateContentCards = createAsyncThunk<
  void,
  BrazeClassicContentCard,
  { rejectValue: AppErrorRecord }
>('braze/updateContentCards', async ({ id }, { dispatch, rejectWithValue }) => {
  try {
    dismissCard(id);
    refreshContentCards();
    await dispatch(loadContentCards({ supressLoading: true }));
  } catch (caught) {
    const error = {
      file: 'brazeSlice',
      location: 'updateContentCards',
      message: JSON.stringify(errorRecord(caught)),
    };
    recordAppError(error);
    return rejectWithValue(error);
  }
});

export const brazeSlice = createSlice({
  name: 'brazeContentCards',
  initialState: INITIAL_BRAZE_STATE,
  reducers: {
    setFeaturedCard: (state, { payload }: PayloadAction<BrazeClassicContentCard | undefined>) => {
      state.featuredCard = payload;
    },
    setInboxCards: (state, { payload }: PayloadAction<BrazeClassicContentCard[]>) => {
      state.inboxCards = payload;
    },
  },
  extraReducers: (builder) => {
    const { matchPending, matchFulfilled, matchRejected } = brazeApi.endpoints.getAndSortContentCards;
    builder
      .addCase(updateContentCards.pending, (state) => {
        state.updatingCards = true;
      })
      .addCase(updateContentCards.fulfilled, (state) => {
        state.updatingCards = false;
      })
      .addCase(updateContentCards.rejected, (state) => {
        state.updatingCards = false;
      })
      .addMatcher(matchPending, (state, { meta }) => {
        if (!meta.arg.originalArgs.supressLoading) state.loadingCards = true;
      })
      .addMatcher(matchFulfilled, (state, { payload }) => {
        state.loadingCards = false;
        state.featuredCard = payload.featuredCard;
        state.inboxCards = payload.inboxCards;
      })
      .addMatcher(matchRejected, (state, { meta }) => {
        // `condition` marks a request that joined a running one. It ends as rejected, although the cards are still
        // loading.
        if (!meta.condition) state.loadingCards = false;
      });
  },
});

export const { actions: BrazeActions, reducer: BrazeReducer } = brazeSlice;

const inboxCardsSelector = (state: RootState) => state.brazeContentCards.inboxCards;

export const brazeContentCardsSelectors = {
  featuredCardSelector: (state: RootState) => state.brazeContentCards.featuredCard,
  inboxCardsSelector,
  loadingCardsSelector: (state: RootState) => state.brazeContentCards.loadingCards,
  updatingCardsSelector: (state: RootState) => state.brazeContentCards.updatingCards,
  hasInboxNotificationSelector: createSelector([inboxCardsSelector], (cards) =>
    cards?.some(({ viewed }) => !viewed),
  ),
};
