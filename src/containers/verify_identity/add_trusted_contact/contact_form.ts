import type { TrustedContactRelationship } from '@/api/enums/user';
import type { TrustedContact, TrustedContactRequest } from '@/api/records/trusted_contacts';
import {
  type AddressDraft,
  isAddressComplete,
  sentAddressOf,
} from '@/shared/people/personal_data/address/address_record';

/** Texts stay as they are typed; blanks at their ends count for nothing. */
export type ContactForm = {
  firstName: string;
  lastName: string;
  email: string;
  phoneNumber: string;
  relationship: TrustedContactRelationship | '';
  address: AddressDraft;
};

const PERSON = ['firstName', 'lastName', 'email', 'phoneNumber', 'relationship'] as const;

export const contactForm = (contact?: TrustedContact): ContactForm => ({
  firstName: contact?.firstName ?? '',
  lastName: contact?.lastName ?? '',
  email: contact?.email ?? '',
  phoneNumber: contact?.phoneNumber ?? '',
  relationship: contact?.relationship ?? '',
  address: contact?.address ?? {},
});

/** The e-mail address is judged on its own: its field says what is wrong with it. */
export const isPersonComplete = (form: ContactForm) => PERSON.every((field) => form[field].trim());

/** What is sent; nothing while something is missing. */
export function contactRequestOf(form: ContactForm): TrustedContactRequest | undefined {
  const { relationship, address } = form;
  if (!relationship || !isPersonComplete(form) || !isAddressComplete(address)) return undefined;
  return {
    firstName: form.firstName.trim(),
    lastName: form.lastName.trim(),
    email: form.email.trim(),
    phoneNumber: form.phoneNumber.trim(),
    relationship,
    address: sentAddressOf(address),
  };
}
