import type { AxiosResponse } from 'axios';
import type { Configuration, RequestOptions } from './configuration';
import { RequiredError } from './required_error';

/** A request that has no base address yet. Its `url` starts with "/". */
export type RequestDescription = { url: string; options: RequestOptions };

/** The part of axios that the REST clients use. */
export type HttpClient = { request(options: RequestOptions): Promise<AxiosResponse | undefined> };

/** The response to a REST request, or undefined if the response has no body. */
export type Reply<Body> = Promise<AxiosResponse<Body> | undefined>;

/** Base address that is only used to parse relative addresses. Requests never contain it. */
export const DUMMY_BASE_URL = 'https://example.com';

/** Separators for lists that are sent as a single string, such as "1,2". */
export const COLLECTION_FORMATS = { csv: ',', ssv: ' ', tsv: '\t', pipes: '|' };

export function assertParamExists(operation: string, name: string, value: unknown) {
  if (value === undefined || value === null) {
    throw new RequiredError(
      name,
      `Required parameter ${name} was null or undefined when calling ${operation}.`,
    );
  }
}

export function setSearchParams(url: URL, ...records: Record<string, unknown>[]) {
  const query = new URLSearchParams(url.search);
  for (const [key, value] of records.flatMap(Object.entries)) {
    if (Array.isArray(value)) {
      query.delete(key);
      for (const one of value) query.append(key, String(one));
    } else {
      query.set(key, String(value));
    }
  }
  url.search = query.toString();
}

/**
 * Encodes a request body as JSON. Returns the body unchanged if it is already a string, or if the request's content
 * type isn't JSON.
 */
export function serializeDataIfNeeded(
  value: unknown,
  options: RequestOptions,
  configuration?: Configuration,
) {
  const isJson = configuration?.isJsonMime?.(options.headers?.['Content-Type']) ?? true;
  if (typeof value === 'string' || !isJson) return value || '';
  return JSON.stringify(value === undefined ? {} : value);
}

export const toPathString = (url: URL) => url.pathname + url.search + url.hash;

export const createRequestFunction =
  <Body>(
    description: RequestDescription,
    defaultClient: HttpClient,
    defaultBasePath: string,
    configuration?: Configuration,
  ) =>
  (client = defaultClient, basePath = defaultBasePath): Reply<Body> =>
    client.request({
      ...description.options,
      url: (configuration?.basePath || basePath) + description.url,
    });
