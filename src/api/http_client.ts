import axios, { type AxiosResponseTransformer } from 'axios';
import { withoutNulls } from '@/utils/without_nulls';
import type { RequestOptions } from './configuration';

const parseJson = [axios.defaults.transformResponse ?? []].flat();

/**
 * Parses a response and removes its nulls. Skips the slow search through the parsed data if the text doesn't contain
 * "null".
 */
const parseWithoutNulls: AxiosResponseTransformer = function (text, ...rest) {
  const data = parseJson.reduce((value, transform) => transform.call(this, value, ...rest), text);
  return typeof text === 'string' && !text.includes('null') ? data : withoutNulls(data);
};

/**
 * Creates an axios client that sends string bodies unchanged. By default, axios would encode a string as JSON, although
 * it already contains JSON.
 */
export const createHttpClient = () =>
  axios.create({
    transformRequest: [
      (data) => (typeof data === 'string' || data === undefined ? data : JSON.stringify(data)),
    ],
    transformResponse: parseWithoutNulls,
  });

/** Request options that keep the response as it is. By default, null fields are removed. */
export const UNCHANGED_RESPONSE: RequestOptions = { transformResponse: parseJson };
