import { PLACES_ADDRESS } from './places_address';

/** Details of an address, with the field names that the places service uses. */
export interface Place {
  formatted_address: string;
  address_components?: { types: string[]; long_name: string; short_name: string }[];
}

export interface Suggestion {
  id: string;
  text: string;
}

type Reply = {
  status: string;
  predictions?: { place_id: string; description: string }[];
  result?: Place;
};

const TIMEOUT = 10_000;

async function requestPlaces(path: string, values: Record<string, string>): Promise<Reply> {
  const waiting = new AbortController();
  const timer = setTimeout(() => waiting.abort(), TIMEOUT);
  const address = `${PLACES_ADDRESS}/${path}/json?${new URLSearchParams(values)}`;
  const reply = await fetch(address, { signal: waiting.signal }).finally(() => clearTimeout(timer));
  const answer: Reply = await reply.json();
  // The places service reports errors in the body of a successful response.
  if (answer.status !== 'OK' && answer.status !== 'ZERO_RESULTS')
    throw new Error(`The places service returned ${answer.status}`);
  return answer;
}

/**
 * Returns addresses that start with the typed text. Searches all countries if `countries` is empty. Rejects if the
 * places service doesn't respond.
 */
export async function suggestAddresses(
  input: string,
  key: string,
  countries: readonly string[] = [],
): Promise<Suggestion[]> {
  const { predictions = [] } = await requestPlaces('autocomplete', {
    input,
    key,
    language: 'en',
    types: 'geocode',
    ...(countries.length && { components: countries.map((code) => `country:${code}`).join('|') }),
  });
  return predictions.map(({ place_id: id, description: text }) => ({ id, text }));
}

/** Returns the details of a suggested address, or undefined if the places service has none. */
export async function findPlace(id: string, key: string): Promise<Place | undefined> {
  const { result } = await requestPlaces('details', { place_id: id, key, language: 'en' });
  return result;
}
