import { inTime, patience } from 'client-core';
import { z } from 'zod';
import { placesAddress } from '#/platform/placesAddress';
import { buildKeys } from '#/platform/settings';

const predictionSchema = z.looseObject({
  description: z.string(),
  place_id: z.string(),
  /** The parts of the description, as "Plano", "TX" and "75024". */
  terms: z.array(z.looseObject({ value: z.string() })),
  structured_formatting: z.looseObject({ main_text: z.string().optional() }).optional(),
});

const detailsSchema = z.looseObject({
  address_components: z.array(
    z.looseObject({ long_name: z.string(), short_name: z.string(), types: z.array(z.string()) }),
  ),
  geometry: z.looseObject({ location: z.looseObject({ lat: z.number(), lng: z.number() }) }),
  /** Minutes. */
  utc_offset: z.number().optional(),
});

export type PlacePrediction = z.infer<typeof predictionSchema>;
export type PlaceDetails = z.infer<typeof detailsSchema>;

export type PlaceQuery = {
  /** "country:us" */
  components: string;
  /** Kinds of places, with a vertical bar between them. */
  types: string;
  /** Groups the requests of one search, so that they are billed as one. */
  sessionToken?: string;
};

/** Suggests places for a typed text, the most likely first. */
export async function suggestPlaces(
  text: string,
  { components, types, sessionToken }: PlaceQuery,
  signal?: AbortSignal,
): Promise<PlacePrediction[]> {
  const settings = { key: buildKeys.GOOGLE_PLACES, language: 'en', components, types, sessionToken };
  const query = `input=${encodeURIComponent(text)}&${formEncoded(settings)}`;
  const { predictions } = await ask(`autocomplete/json?${query}`, signal);
  const places = z.array(z.unknown()).parse(predictions ?? []);
  // An unreadable suggestion is skipped without losing the others.
  return places.flatMap((place) => predictionSchema.safeParse(place).data ?? []);
}

/** Position and address of a suggested place. */
export async function getPlaceDetails(
  placeId: string,
  sessionToken?: string,
  signal?: AbortSignal,
): Promise<PlaceDetails> {
  const settings = { place_id: placeId, key: buildKeys.GOOGLE_PLACES, language: 'en', sessionToken };
  const { result } = await ask(`details/json?${formEncoded(settings)}`, signal);
  return detailsSchema.parse(result);
}

/** Skips settings without a value. */
function formEncoded(settings: Record<string, string | undefined>): string {
  return Object.entries(settings)
    .flatMap(([name, value]) => (value ? `${name}=${encodeURIComponent(value)}` : []))
    .join('&');
}

async function ask(request: string, signal?: AbortSignal) {
  const controller = new AbortController();
  const abort = () => controller.abort();
  signal?.addEventListener('abort', abort);
  try {
    return await inTime(read(request, controller.signal), patience, abort);
  } finally {
    signal?.removeEventListener('abort', abort);
  }
}

async function read(
  request: string,
  signal: AbortSignal,
): Promise<{ predictions?: unknown; result?: unknown }> {
  const reply = await fetch(`${placesAddress}/maps/api/place/${request}`, { signal });
  if (!reply.ok) throw new Error(`The address search answered ${reply.status}`);
  const answer = await reply.json();
  // The service also reports errors with status 200.
  if (answer.status && !['OK', 'ZERO_RESULTS'].includes(answer.status)) {
    throw new Error(`The address search answered ${answer.status}`);
  }
  return answer;
}
