/** How one argument of an operation travels. Its name is also its key in the path or the query. */
export interface Parameter<Required extends boolean = boolean> {
  name: string;
  in: 'path' | 'query' | 'body';
  required: Required;
  /** how a Date is written; anything else is sent as it is */
  date?: 'date-time' | 'date';
  /** goes behind the other query keys, wherever it stands among the arguments */
  last?: boolean;
}

export interface Operation<Args extends unknown[] = never[], Reply = unknown> {
  method: 'GET' | 'POST' | 'PATCH' | 'DELETE';
  path: `/${string}`;
  params: Parameter[];
  /** for the type checker only: what callers pass and what the reply's body holds */
  types?: (...args: Args) => Reply;
}

type ParametersOf<Args extends unknown[]> = {
  [K in keyof Args]-?: Parameter<undefined extends Args[K] ? false : true>;
};

/** One row of an operation table: `op<[id: string], Reply>('GET', '/things/{id}', path('id'))`. */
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

/** A body that may be left out; "{}" is sent then. */
export const optionalBody: Parameter<false> = { name: 'body', in: 'body', required: false };
