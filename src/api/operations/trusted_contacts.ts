import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import type { TrustedContactRequest, UserTrustedContact } from '../records/trusted_contacts';
import { body, op, path } from './operation';

export const trustedContactsOperations = {
  createUserTrustedContact: op<[createTrustedContactRequest: TrustedContactRequest]>(
    'POST',
    '/user/trusted-contacts',
    body('createTrustedContactRequest'),
  ),
  deleteUserTrustedContact: op<[id: string]>('DELETE', '/user/trusted-contacts/{id}', path('id')),
  getUserTrustedContacts: op<[], UserTrustedContact[]>('GET', '/user/trusted-contacts'),
  updateUserTrustedContact: op<[id: string, updateTrustedContactRequest: TrustedContactRequest]>(
    'PATCH',
    '/user/trusted-contacts/{id}',
    path('id'),
    body('updateTrustedContactRequest'),
  ),
};

export const TrustedContactsApiParamCreator = paramCreator(trustedContactsOperations);
export const TrustedContactsApiFp = functionalLayer(trustedContactsOperations);
export const TrustedContactsApiFactory = factory(trustedContactsOperations);
export class TrustedContactsApi extends apiClass(trustedContactsOperations) {}
