/*
 * Keeps the caller's trusted contacts in a collection and mirrors their number in the profile,
 * which adding and removing must refresh.
 */
import type { TrustedContactRequest, UserTrustedContact } from '@/api/records/trusted_contacts';
import type { RestArea, RestCall } from '../types';
import { getCaller } from './caller';
import { Collection } from './collection';

const contacts = new Collection<UserTrustedContact>('trusted contacts');

/** REST operations for trusted contacts: people whom the exchange may contact if it can't reach the customer. */
export const trustedContacts: RestArea = {
  getUserTrustedContacts: (call) => contacts.list(call),
  createUserTrustedContact: (call) => {
    contacts.add(call, call.body as TrustedContactRequest);
    updateCount(call);
  },
  updateUserTrustedContact: (call) => {
    // Overwrites only the fields sent. The number of contacts stays the same, so no recount is
    // needed.
    Object.assign(contacts.find(call), call.body as TrustedContactRequest);
  },
  deleteUserTrustedContact: (call) => {
    contacts.remove(call);
    updateCount(call);
  },
};

/**
 * Counts the list anew, so it must run after the change.
 */
function updateCount(call: RestCall) {
  getCaller(call).profile.totalTrustedContacts = contacts.list(call).length;
}
