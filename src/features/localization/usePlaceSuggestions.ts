import { useEffect, useRef, useState } from 'react';
import { reportCaught } from '#/foundation/reporting/errorReporting';
import { wait } from '#/foundation/wait';
import {
  getPlaceDetails,
  type PlaceDetails,
  type PlacePrediction,
  type PlaceQuery,
  suggestPlaces,
} from '#/platform/places';

type PlaceSuggestionsInput = {
  query: PlaceQuery;
  /** Shorter texts get no suggestions. */
  minimumLength: number;
  /** Milliseconds to wait after the last change before requesting suggestions. */
  pause: number;
};

export type Suggestions = { predictions: PlacePrediction[]; status: 'idle' | 'loading' | 'found' | 'failed' };

const none: Suggestions = { predictions: [], status: 'idle' };

/** Suggests places for a typed text and fetches the details of a chosen one. Each request cancels the previous one. */
export function usePlaceSuggestions({ query, minimumLength, pause }: PlaceSuggestionsInput) {
  const [suggestions, setSuggestions] = useState(none);
  const question = useRef<AbortController>(undefined);

  const giveUp = () => question.current?.abort();
  useEffect(() => giveUp, []);

  /** Returns nothing when the request failed or was replaced by another. */
  const ask = async <Answer>(
    look: (signal: AbortSignal) => Promise<Answer>,
    onError: (error: unknown) => void = (error) => reportCaught(error),
  ): Promise<Answer | undefined> => {
    giveUp();
    const { signal } = (question.current = new AbortController());
    try {
      const answer = await look(signal);
      return signal.aborted ? undefined : answer;
    } catch (error) {
      if (signal.aborted) return undefined;
      setSuggestions(({ predictions }) => ({ predictions, status: 'failed' }));
      onError(error);
      return undefined;
    }
  };

  const suggest = async (text: string): Promise<void> => {
    if (text.length < minimumLength) {
      giveUp();
      return setSuggestions(none);
    }
    setSuggestions(({ predictions }) => ({ predictions, status: 'loading' }));
    const predictions = await ask(async (signal) => {
      await wait(pause);
      return signal.aborted ? [] : suggestPlaces(text, query, signal);
    });
    if (predictions) setSuggestions({ predictions, status: 'found' });
  };

  const fetchDetails = async (
    { place_id }: PlacePrediction,
    onError?: (error: unknown) => void,
  ): Promise<PlaceDetails | undefined> => {
    setSuggestions(({ predictions }) => ({ predictions, status: 'loading' }));
    const details = await ask((signal) => getPlaceDetails(place_id, query.sessionToken, signal), onError);
    if (details) setSuggestions(({ predictions }) => ({ predictions, status: 'found' }));
    return details;
  };

  /** Returns the most likely place for a submitted text. */
  const findPlace = async (
    text: string,
    onError: (error: unknown) => void,
  ): Promise<PlacePrediction | undefined> => {
    setSuggestions({ predictions: [], status: 'loading' });
    const predictions = await ask((signal) => suggestPlaces(text, query, signal), onError);
    if (predictions) setSuggestions({ predictions: [], status: 'found' });
    return predictions?.[0];
  };

  const forget = () => {
    giveUp();
    setSuggestions(none);
  };

  return { ...suggestions, suggest, fetchDetails, findPlace, forget };
}
