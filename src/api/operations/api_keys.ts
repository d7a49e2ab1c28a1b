import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import { body, op, path } from './operation';

export const apiKeysOperations = {
  apiKeysCreate: op<[createUserApiKeyRequest: object]>(
    'POST',
    '/user/api-keys',
    body('createUserApiKeyRequest'),
  ),
  apiKeysDelete: op<[apiKey: string]>('DELETE', '/user/api-keys/{apiKey}', path('apiKey')),
  apiKeysGet: op('GET', '/user/api-keys'),
};

export const APIKeysApiParamCreator = paramCreator(apiKeysOperations);
export const APIKeysApiFp = functionalLayer(apiKeysOperations);
export const APIKeysApiFactory = factory(apiKeysOperations);
export class APIKeysApi extends apiClass(apiKeysOperations) {}
