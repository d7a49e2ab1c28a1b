import axios from 'axios';
import { withoutNulls } from '@/utils/without_nulls';
import type { RequestOptions } from './configuration';

const parseJson = [axios.defaults.transformResponse ?? []].flat();

/** Creates an axios client that sends text bodies unchanged. By default, axios encodes them as JSON a second time. */
export const createHttpClient = () =>
  axios.create({
    transformRequest: [
      (data) => (typeof data === 'string' || data === undefined ? data : JSON.stringify(data)),
    ],
    transformResponse: [...parseJson, withoutNulls],
  });

/** Options for a response that must stay unchanged, including nulls. */
export const UNCHANGED_RESPONSE: RequestOptions = { transformResponse: parseJson };
