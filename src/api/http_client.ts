import axios from 'axios';
import { withoutNulls } from '@/utils/without_nulls';
import type { RequestOptions } from './configuration';

const parseJson = [axios.defaults.transformResponse ?? []].flat();

/**
 * Creates an axios client that sends text bodies unchanged. By default, axios would encode a text as JSON, although it
 * already contains JSON.
 */
export const createHttpClient = () =>
  axios.create({
    transformRequest: [
      (data) => (typeof data === 'string' || data === undefined ? data : JSON.stringify(data)),
    ],
    transformResponse: [...parseJson, withoutNulls],
  });

/** Request options that keep the response as it is. By default, null fields are removed. */
export const UNCHANGED_RESPONSE: RequestOptions = { transformResponse: parseJson };
