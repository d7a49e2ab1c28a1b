import type { TrustedContact, TrustedContactRequest } from '@/api/records/trusted_contacts';
import type { RestArea, RestCall } from '../types';
import { callerOf } from './caller';
import { Collection } from './collection';

const contacts = new Collection<TrustedContact>('trusted contacts');

/** Whom the exchange may ask when it can't reach the user. */
export const trustedContacts: RestArea = {
  getUserTrustedContacts: (call) => contacts.of(call),
  createUserTrustedContact: (call) => {
    contacts.add(call, call.body as TrustedContactRequest);
    count(call);
  },
  updateUserTrustedContact: (call) => {
    Object.assign(contacts.entry(call), call.body as TrustedContactRequest);
  },
  deleteUserTrustedContact: (call) => {
    contacts.remove(call);
    count(call);
  },
};

function count(call: RestCall) {
  callerOf(call).profile.totalTrustedContacts = contacts.of(call).length;
}
