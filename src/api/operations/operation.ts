/** Where an argument goes. Its name is also its key in the path or query. */
export interface Parameter<Required extends boolean = boolean> {
  name: string;
  in: 'path' | 'query' | 'body';
  required: Required;
  /** Format of a Date. */
  date?: 'date-time' | 'date';
  /** Puts the parameter at the end of the query. */
  last?: boolean;
}

export interface Operation<Args extends unknown[] = never[], Reply = unknown> {
  method: 'GET' | 'POST' | 'PATCH' | 'DELETE';
  path: `/${string}`;
  params: Parameter[];
  /** Exists only for the type checker: the arguments and the body of the response. */
  types?: (...args: Args) => Reply;
}

type ParametersOf<Args extends unknown[]> = {
  [K in keyof Args]-?: Parameter<undefined extends Args[K] ? false : true>;
};

/** Defines an operation: `op<[id: string], Reply>('GET', '/things/{id}', path('id'))`. */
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

/** An optional body. If it is missing, "{}" is sent. */
export const optionalBody: Parameter<false> = { name: 'body', in: 'body', required: false };
