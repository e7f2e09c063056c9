import { createApi, fakeBaseQuery } from '@reduxjs/toolkit/query/react';
import { inTime } from 'client-core';
import { errorRecord } from '#/foundation/reporting/errorRecord';
import { type AppErrorRecord, recordAppError } from '#/foundation/reporting/errorReporting';
import { getContentCards } from '#/platform/marketing';
import { filterContentCards, type SortedContentCards } from './brazeContentCard';

export const BrazeTags = { BrazeCards: 'BrazeCards' } as const;
export type BrazeTags = (typeof BrazeTags)[keyof typeof BrazeTags];

export const brazeApi = createApi({
  reducerPath: 'rtkq/braze',
  baseQuery: fakeBaseQuery<AppErrorRecord>(),
  tagTypes: [BrazeTags.BrazeCards],
  endpoints: (builder) => ({
    /** `supressLoading` keeps showing the current cards while they are reloaded. */
    getAndSortContentCards: builder.query<SortedContentCards, { supressLoading: boolean }>({
      queryFn: async () => {
        const failure = { file: 'brazeApi', location: 'getAndSortContentCards' };
        try {
          const cards = await inTime(getContentCards());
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
