/*
 * Answers address searches from a fixed list of places. Autocomplete filters the list by the typed
 * words and by country and returns an id with each suggestion; the details operation turns such an
 * id back into the full entry. Ids come from positions in the list, so both operations have to
 * count over the same unfiltered list.
 */
import type { RestArea } from '../types';

type Part = { types: string[]; long_name: string; short_name: string };

/**
 * The short name falls back to the long one, as for a street number or a town.
 */
const part = (type: string, long_name: string, short_name = long_name): Part => ({
  types: [type],
  long_name,
  short_name,
});

const CANADA = part('country', 'Canada', 'CA');
const ONTARIO = part('administrative_area_level_1', 'Ontario', 'ON');

/** Street addresses that the search can find, in the format of the external address service. */
const PLACES: { formatted_address: string; address_components: Part[] }[] = [
  {
    formatted_address: '290 Bremner Blvd, Toronto, ON M5V 3L9, Canada',
    address_components: [
      part('street_number', '290'),
      part('route', 'Bremner Boulevard', 'Bremner Blvd'),
      part('locality', 'Toronto'),
      ONTARIO,
      CANADA,
      part('postal_code', 'M5V 3L9'),
    ],
  },
  {
    formatted_address: '1055 Canada Pl, Vancouver, BC V6C 0C3, Canada',
    address_components: [
      part('street_number', '1055'),
      part('route', 'Canada Place', 'Canada Pl'),
      part('locality', 'Vancouver'),
      part('administrative_area_level_1', 'British Columbia', 'BC'),
      CANADA,
      part('postal_code', 'V6C 0C3'),
    ],
  },
  {
    formatted_address: 'Queen St W, Toronto, ON, Canada',
    address_components: [
      part('route', 'Queen Street West', 'Queen St W'),
      part('locality', 'Toronto'),
      ONTARIO,
      CANADA,
    ],
  },
  {
    formatted_address: '350 5th Ave, New York, NY 10118, USA',
    address_components: [
      part('street_number', '350'),
      part('route', '5th Avenue', '5th Ave'),
      part('locality', 'New York'),
      part('administrative_area_level_1', 'New York', 'NY'),
      part('country', 'United States', 'US'),
      part('postal_code', '10118'),
    ],
  },
];

/**
 * Ids count from 1, so index 0 becomes `place-1`. Reordering the list changes the address that an
 * id stands for.
 */
const idOf = (index: number) => `place-${index + 1}`;

/** Replaces the external address service, which suggests street addresses and returns the details of the chosen one. */
export const places: RestArea = {
  placesAutocomplete: ({ query }) => {
    // Punctuation and spaces separate words: `Bremner, 290` gives `bremner` and `290`. Empty input
    // leaves no words, and then every place fits.
    const words = (query.get('input') ?? '').toLowerCase().split(/\W+/).filter(Boolean);
    // Picks the codes out of a filter such as `country:ca|country:us`, which gives `CA` and `US`.
    // Without a country filter, `match` returns null and places in all countries are allowed.
    const countries = (query.get('components') ?? '').toUpperCase().match(/(?<=COUNTRY:)\w+/g);
    // Filtering and mapping in one pass keeps `i` as the position in the full list, which the id
    // needs.
    const predictions = PLACES.flatMap(({ formatted_address: description, address_components }, i) => {
      const isThere = !countries || address_components.some((one) => countries.includes(one.short_name));
      const fits = words.every((word) => description.toLowerCase().includes(word));
      return isThere && fits ? [{ place_id: idOf(i), description }] : [];
    });
    return { status: predictions.length ? 'OK' : 'ZERO_RESULTS', predictions };
  },

  placeDetails: ({ query }) => {
    const result = PLACES.find((_, i) => idOf(i) === query.get('place_id'));
    return result ? { status: 'OK', result } : { status: 'NOT_FOUND' };
  },
};
