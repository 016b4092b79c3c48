/*
 * Looks up an address in two steps: typed text yields predictions, and the `place_id` of one of
 * them then yields its name, full address and coordinates. The descriptions that check the answers
 * also define the exported types.
 */
import { type Described, listOf, number, record, text } from '@/core/describe';
import { Settings } from '@/settings';
import { get, query, read } from '../endpoint';

const foundPlace = record({ description: text, place_id: text });
/** An address that matches the typed text. */
export type FoundPlace = Described<typeof foundPlace>;

/** Finds places in India only. */
export const findPlaces = (input: string) =>
  read(
    record({ predictions: listOf(foundPlace) }),
    get(
      'PLACES_URL',
      'autocomplete/json' +
        query({ input, key: Settings.PLACES_API_KEY, language: 'en', components: 'country:in', libraries: 'places' }),
    ),
  );

/**
 * All fields are required, at each level: a result without `lat`, for example, doesn't fit the
 * description.
 */
const placeDetails = record({
  name: text,
  formatted_address: text,
  geometry: record({ location: record({ lat: number, lng: number }) }),
});
export type PlaceDetails = Described<typeof placeDetails>;

export const getPlaceDetails = (place_id: string) =>
  read(
    record({ result: placeDetails }),
    get('PLACES_URL', 'details/json' + query({ place_id, key: Settings.PLACES_API_KEY, language: 'en' })),
  );
