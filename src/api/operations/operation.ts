/**
 * Describes one argument of a REST operation, and whether it belongs to the path, the query or the body. `name` is also
 * the key in the path or query.
 */
export interface Parameter<Required extends boolean = boolean> {
  name: string;
  in: 'path' | 'query' | 'body';
  required: Required;
  /** Format in which a `Date` is sent: with or without its time. */
  date?: 'date-time' | 'date';
  /** Places the parameter at the end of the query, whatever its position among the arguments. */
  last?: boolean;
}

export interface Operation<Args extends unknown[] = never[], Reply = unknown> {
  method: 'GET' | 'POST' | 'PATCH' | 'DELETE';
  path: `/${string}`;
  params: Parameter[];
  /**
   * The types of the arguments and of the response's body. Only the type checker uses this field, which never has a
   * value.
   */
  types?: (...args: Args) => Reply;
}

type ParametersOf<Args extends unknown[]> = {
  [K in keyof Args]-?: Parameter<undefined extends Args[K] ? false : true>;
};

/** Defines a REST operation, for example `op<[id: string], Reply>('GET', '/things/{id}', path('id'))`. */
export const op = <Args extends unknown[] = [], Reply = unknown>(
  method: Operation['method'],
  template: Operation['path'],
  ...params: ParametersOf<Args>
): Operation<Args, Reply> => ({ method, path: template, params });

export const path = (name: string): Parameter<true> => ({ name, in: 'path', required: true });

export const query = (name: string, date?: Parameter['date']): Parameter<true> => ({
  name,
  in: 'query',
  required: true,
  date,
});

export const optionalQuery = (name: string, date?: Parameter['date']): Parameter<false> => ({
  name,
  in: 'query',
  required: false,
  date,
});

export const body = (name: string): Parameter<true> => ({ name, in: 'body', required: true });

/** A request body that callers can omit. The request then contains "{}". */
export const optionalBody: Parameter<false> = { name: 'body', in: 'body', required: false };
