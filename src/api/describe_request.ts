import type { Configuration, RequestOptions } from './configuration';
import type { Operation } from './operations/operation';
import {
  assertParamExists,
  DUMMY_BASE_URL,
  type RequestDescription,
  serializeDataIfNeeded,
  setSearchParams,
  toPathString,
} from './request';

/**
 * Encodes a value as one segment of a URL's path. Rejects "." and "..", because they would lead to a different path.
 */
function toSegment(operation: string, name: string, value: unknown) {
  const text = String(value);
  if (text === '.' || text === '..') {
    throw new Error(`Parameter ${name} cannot be "${text}" when calling ${operation}.`);
  }
  return encodeURIComponent(text);
}

/**
 * Converts the arguments of a REST operation to a request. The function is async, so that a missing argument causes a
 * rejected promise instead of an exception.
 */
export async function describeRequest(
  name: string,
  { method, path, params }: Operation,
  args: unknown[],
  configuration?: Configuration,
): Promise<RequestDescription> {
  params.forEach((param, i) => {
    if (param.required) assertParamExists(name, param.name, args[i]);
  });

  let address: string = path;
  const query: Record<string, unknown> = {};
  const lastQuery: Record<string, unknown> = {};
  params.forEach((param, i) => {
    const value = args[i];
    if (param.in === 'path') {
      const segment = toSegment(name, param.name, value);
      address = address.replace(`{${param.name}}`, () => segment);
    } else if (param.in === 'query' && value !== undefined) {
      const isDate = param.date && value instanceof Date;
      const text = isDate ? value.toISOString().slice(0, param.date === 'date' ? 10 : undefined) : value;
      (param.last ? lastQuery : query)[param.name] = text;
    }
  });
  const url = new URL(address, DUMMY_BASE_URL);
  setSearchParams(url, query, lastQuery);

  const callOptions = args[params.length] as RequestOptions | undefined;
  const bodyAt = params.findIndex((param) => param.in === 'body');
  const options: RequestOptions = {
    method,
    ...configuration?.baseOptions,
    ...callOptions,
    headers: {
      ...(bodyAt >= 0 && { 'Content-Type': 'application/json' }),
      ...configuration?.baseOptions?.headers,
      ...callOptions?.headers,
    },
  };
  if (bodyAt >= 0) options.data = serializeDataIfNeeded(args[bodyAt], options, configuration);
  return { url: toPathString(url), options };
}
