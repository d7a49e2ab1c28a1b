import { PLACES_ADDRESS } from './places_address';

/** What the service knows of a place; the names are its own. */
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

async function ask(path: string, values: Record<string, string>): Promise<Reply> {
  const waiting = new AbortController();
  const timer = setTimeout(() => waiting.abort(), TIMEOUT);
  const address = `${PLACES_ADDRESS}/${path}/json?${new URLSearchParams(values)}`;
  const reply = await fetch(address, { signal: waiting.signal }).finally(() => clearTimeout(timer));
  const answer: Reply = await reply.json();
  // a refusal comes as a success, too
  if (answer.status !== 'OK' && answer.status !== 'ZERO_RESULTS') throw new Error(`Places: ${answer.status}`);
  return answer;
}

/** Returns addresses that begin like the text, in these countries or everywhere. Rejects if the service doesn't answer. */
export async function suggestAddresses(
  input: string,
  key: string,
  countries: readonly string[] = [],
): Promise<Suggestion[]> {
  const { predictions = [] } = await ask('autocomplete', {
    input,
    key,
    language: 'en',
    types: 'geocode',
    ...(countries.length && { components: countries.map((code) => `country:${code}`).join('|') }),
  });
  return predictions.map(({ place_id: id, description: text }) => ({ id, text }));
}

/** The details of a suggestion, if there are any. */
export async function findPlace(id: string, key: string): Promise<Place | undefined> {
  const { result } = await ask('details', { place_id: id, key, language: 'en' });
  return result;
}
