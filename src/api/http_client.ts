import axios from 'axios';
import { withoutNulls } from '@/utils/without_nulls';
import type { RequestOptions } from './configuration';

const readJson = [axios.defaults.transformResponse ?? []].flat();

/** An axios of its own that sends a text body as it is; axios by itself writes it as JSON once more. */
export const createHttpClient = () =>
  axios.create({
    transformRequest: [
      (data) => (typeof data === 'string' || data === undefined ? data : JSON.stringify(data)),
    ],
    transformResponse: [...readJson, withoutNulls],
  });

/** For a reply that is wanted to the letter, nulls included. */
export const TO_THE_LETTER: RequestOptions = { transformResponse: readJson };
