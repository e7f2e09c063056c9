import { createApi, fakeBaseQuery } from '@reduxjs/toolkit/query/react';
import { inTime } from 'client-core';
import { errorRecord } from '#/foundation/reporting/errorRecord';
import { type AppErrorRecord, recordAppError } from '#/foundation/reporting/errorReporting';
import { getContentCards, getUserId } from '#/platform/marketing';
import type { RootState } from '#/state/rootState';
import { filterContentCards, type SortedContentCards } from './brazeContentCard';

export const BrazeTags = { BrazeCards: 'BrazeCards' } as const;
export type BrazeTags = (typeof BrazeTags)[keyof typeof BrazeTags];

export const brazeApi = createApi({
  reducerPath: 'rtkq/braze',
  baseQuery: fakeBaseQuery<AppErrorRecord>(),
  tagTypes: [BrazeTags.BrazeCards],
  endpoints: (builder) => ({
    getAndSortContentCards: builder.query<SortedContentCards, { supressLoading: boolean }>({
      queryFn: async (_options, { getState }) => {
        const failure = { file: 'brazeApi', location: 'getAndSortContentCards' };
        try {
          const cards = await inTime(cardsForCustomer(getState));
          if (!Array.isArray(cards)) return { error: { ...failure, message: 'Timed out' } };
          return { data: filterContentCards(cards) };
        } catch (caught) {
          const error = { ...failure, message: JSON.stringify(errorRecord(caught)) };
          recordAppError(error);
          return { error };
        }
      },
      providesTags: [BrazeTags.BrazeCards],
      keepUnusedDataFor: 600,
    }),
  }),
});

/** Loads the cards. `supressLoading` keeps showing the current ones in the meantime. */
export const loadContentCards = (options: { supressLoading: boolean }) =>
  brazeApi.endpoints.getAndSortContentCards.initiate(options, { forceRefetch: true, subscribe: false });

/**
 * The service's cards, or none if they are another member's: after a sign-out, the service still gives those of the last
 * member.
 */
async function cardsForCustomer(getState: () => unknown): Promise<unknown> {
  const memberId = await getUserId();
  const cards = await getContentCards();
  const { marketingId } = (getState() as RootState).appState;
  return !memberId || memberId === marketingId ? cards : [];
}
