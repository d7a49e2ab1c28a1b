/*
 * Describes the calls that create, list, change and delete a user's crypto addresses, and builds
 * the four API exports from that one table. Create and update share a request type and both reply
 * with a CryptoAddress.
 */
import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import type { CryptoAddress, CryptoAddressRequest } from '../records/address_book';
import { body, op, path } from './operation';

/**
 * Whitelisting has a separate path for each direction, while the favourite flag has a single PATCH
 * path that takes no target state. The entries without a second type argument, such as
 * cryptoAddressesDelete, have a reply of type `unknown`.
 */
export const cryptoAddressesOperations = {
  cryptoAddressesCreate: op<[createCryptoAddressRequest: CryptoAddressRequest], CryptoAddress>(
    'POST',
    '/user/addresses',
    body('createCryptoAddressRequest'),
  ),
  cryptoAddressesDelete: op<[id: string]>('DELETE', '/user/addresses/{id}', path('id')),
  cryptoAddressesGet: op<[], CryptoAddress[]>('GET', '/user/addresses'),
  cryptoAddressesToggleAsFavourite: op<[id: string]>('PATCH', '/user/addresses/{id}/favourite', path('id')),
  cryptoAddressesUnwhitelist: op<[id: string]>('POST', '/user/addresses/{id}/unwhitelist', path('id')),
  cryptoAddressesUpdate: op<[id: string, updateCryptoAddressRequest: CryptoAddressRequest], CryptoAddress>(
    'PATCH',
    '/user/addresses/{id}',
    path('id'),
    body('updateCryptoAddressRequest'),
  ),
  cryptoAddressesWhitelist: op<[id: string]>('POST', '/user/addresses/{id}/whitelist', path('id')),
};

export const CryptoAddressesApiParamCreator = paramCreator(cryptoAddressesOperations);
export const CryptoAddressesApiFp = functionalLayer(cryptoAddressesOperations);
export const CryptoAddressesApiFactory = factory(cryptoAddressesOperations);
export class CryptoAddressesApi extends apiClass(cryptoAddressesOperations) {}
