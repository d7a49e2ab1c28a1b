import type { TrustedContactRelationship } from '@/api/enums/user';
import type { TrustedContactRequest, UserTrustedContact } from '@/api/records/trusted_contacts';
import {
  type AddressDraft,
  createSentAddress,
  isAddressComplete,
} from '@/shared/people/personal_data/address/address_record';

/**
 * Values that the user has entered for a trusted contact. Spaces at their start and end are removed only when the form
 * is sent.
 */
export type TrustedContactForm = {
  firstName: string;
  lastName: string;
  email: string;
  phoneNumber: string;
  relationship: TrustedContactRelationship | '';
  address: AddressDraft;
};

const PERSON = ['firstName', 'lastName', 'email', 'phoneNumber', 'relationship'] as const;

export const createTrustedContactForm = (contact?: UserTrustedContact): TrustedContactForm => ({
  firstName: contact?.firstName ?? '',
  lastName: contact?.lastName ?? '',
  email: contact?.email ?? '',
  phoneNumber: contact?.phoneNumber ?? '',
  relationship: contact?.relationship ?? '',
  address: contact?.address ?? {},
});

/**
 * Returns true if all personal details of the trusted contact are filled in. The email address can still be invalid,
 * because it is validated separately.
 */
export const isPersonComplete = (form: TrustedContactForm) => PERSON.every((field) => form[field].trim());

/** Creates the request for saving a trusted contact, or returns undefined if a value is missing. */
export function createTrustedContactRequest(form: TrustedContactForm): TrustedContactRequest | undefined {
  const { relationship, address } = form;
  if (!relationship || !isPersonComplete(form) || !isAddressComplete(address)) return undefined;
  return {
    firstName: form.firstName.trim(),
    lastName: form.lastName.trim(),
    email: form.email.trim(),
    phoneNumber: form.phoneNumber.trim(),
    relationship,
    address: createSentAddress(address),
  };
}
