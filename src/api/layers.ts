import axios from 'axios';
import { BASE_PATH, BaseAPI } from './base_api';
import type { Configuration, RequestOptions } from './configuration';
import { describeRequest } from './describe_request';
import type { Operation } from './operations/operation';
import { createRequestFunction, type HttpClient, type Reply, type RequestDescription } from './request';

// Each function that this file exports turns a table of REST operations into a client for these operations.

type Table = Record<string, Operation>;
type Types<O extends Operation> = NonNullable<O['types']>;
type Call<O extends Operation, Result> = (
  ...args: [...args: Parameters<Types<O>>, options?: RequestOptions]
) => Promise<Result>;
type RequestFunction<O extends Operation> = (
  client?: HttpClient,
  basePath?: string,
) => Reply<ReturnType<Types<O>>>;

type Descriptions<T extends Table> = { [K in keyof T]: Call<T[K], RequestDescription> };
type RequestFunctions<T extends Table> = { [K in keyof T]: Call<T[K], RequestFunction<T[K]>> };
type Client<T extends Table> = { [K in keyof T]: Call<T[K], Awaited<Reply<ReturnType<Types<T[K]>>>>> };

const prepare = async (name: string, operation: Operation, args: unknown[], configuration?: Configuration) =>
  createRequestFunction(
    await describeRequest(name, operation, args, configuration),
    axios,
    BASE_PATH,
    configuration,
  );

const mapOperations = <Layer>(
  table: Table,
  call: (name: string, operation: Operation, args: unknown[]) => unknown,
) =>
  Object.fromEntries(
    Object.entries(table).map(([name, operation]) => [
      name,
      (...args: unknown[]) => call(name, operation, args),
    ]),
  ) as Layer;

/** Creates functions that convert the arguments of an operation to a request, without sending it. */
export const paramCreator =
  <T extends Table>(table: T) =>
  (configuration?: Configuration) =>
    mapOperations<Descriptions<T>>(table, (name, operation, args) =>
      describeRequest(name, operation, args, configuration),
    );

/**
 * Creates functions that prepare a request without sending it. For example:
 * `const send = await getUser(id); const response = await send();`
 */
export const functionalLayer =
  <T extends Table>(table: T) =>
  (configuration?: Configuration) =>
    mapOperations<RequestFunctions<T>>(table, (name, operation, args) =>
      prepare(name, operation, args, configuration),
    );

/** Creates functions that send a request with the given HTTP client and base address. */
export const factory =
  <T extends Table>(table: T) =>
  (configuration?: Configuration, basePath?: string, client?: HttpClient) =>
    mapOperations<Client<T>>(table, async (name, operation, args) =>
      (await prepare(name, operation, args, configuration))(client, basePath),
    );

/** Creates a class with one method for each operation in `table`. */
export function apiClass<T extends Table>(table: T) {
  class GroupAPI extends BaseAPI {}
  const methods = GroupAPI.prototype as unknown as Record<string, unknown>;
  for (const [name, operation] of Object.entries(table)) {
    methods[name] = async function (this: BaseAPI, ...args: unknown[]) {
      const send = await prepare(name, operation, args, this.configuration);
      return send(this.client, this.basePath);
    };
  }
  return GroupAPI as new (
    ...args: ConstructorParameters<typeof BaseAPI>
  ) => BaseAPI & Client<T>;
}
