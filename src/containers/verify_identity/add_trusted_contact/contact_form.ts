import type { TrustedContactRelationship } from '@/api/enums/user';
import type { TrustedContact, TrustedContactRequest } from '@/api/records/trusted_contacts';
import {
  type AddressDraft,
  createSentAddress,
  isAddressComplete,
} from '@/shared/people/personal_data/address/address_record';

/** Entered values of the form. Spaces at the start and end are removed only when the form is sent. */
export type ContactForm = {
  firstName: string;
  lastName: string;
  email: string;
  phoneNumber: string;
  relationship: TrustedContactRelationship | '';
  address: AddressDraft;
};

const PERSON = ['firstName', 'lastName', 'email', 'phoneNumber', 'relationship'] as const;

export const createContactForm = (contact?: TrustedContact): ContactForm => ({
  firstName: contact?.firstName ?? '',
  lastName: contact?.lastName ?? '',
  email: contact?.email ?? '',
  phoneNumber: contact?.phoneNumber ?? '',
  relationship: contact?.relationship ?? '',
  address: contact?.address ?? {},
});

/**
 * Returns true if all fields about the person are filled in. The email address is validated separately, and its field
 * shows the error.
 */
export const isPersonComplete = (form: ContactForm) => PERSON.every((field) => form[field].trim());

/** Creates the request, or returns undefined if a value is missing. */
export function createContactRequest(form: ContactForm): TrustedContactRequest | undefined {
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
