import { useState } from 'react';
import { Keyboard } from 'react-native';
import { alertFailure } from '@/actions/alert_failure';
import { createSessionCheck } from '@/actions/create_session_check';
import { makeSaveRecord, type RecordKind } from '@/actions/requests/save_record';
import { sendAndVerify } from '@/actions/requests/send_and_verify';
import { CryptoAddressWhitelistingStatus } from '@/api/enums/funding';
import type { CryptoAddress, CryptoAddressRequest } from '@/api/records/address_book';
import { animateLayout } from '@/platform/layout_animation';
import { fetchAddressBook } from '@/services/address_book';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { withoutNulls } from '@/utils/without_nulls';
import { type ContactForm, canBeWhitelisted, createContactRequest, isContactSaved } from './contact_form';

const { cryptoAddressesApi } = RestApiService;

export enum AddContactStep {
  EnteringInfo = 0,
  Loading = 1,
  Success = 2,
}

const CONTACTS: RecordKind<CryptoAddressRequest, CryptoAddress, CryptoAddress> = {
  fetch: fetchAddressBook,
  create: async (request) =>
    getContact(await cryptoAddressesApi.cryptoAddressesCreate(withoutNulls({ ...request }))),
  update: async (id, request) => getContact(await cryptoAddressesApi.cryptoAddressesUpdate(id, request)),
  getKey: ({ name, productId, accountProviderId, address, tag }) => [
    ...[name, productId, accountProviderId, address],
    tag || '',
  ],
  isSaved: isContactSaved,
};

/**
 * Saves a contact in the address book. If the user has requested it, also asks the back end to whitelist the contact's
 * address for withdrawals. Calls `onCreated` after the contact has been saved, even if the whitelisting has failed.
 */
export function useSaveContact(contact: CryptoAddress | undefined, onCreated: () => void) {
  const appStore = useStores();
  const [step, setStep] = useState(AddContactStep.EnteringInfo);
  /**
   * Contact as stored in the address book. A new contact is stored here as soon as it has been created. If whitelisting
   * its address then fails, the next press updates this contact instead of creating a duplicate.
   */
  const [saved, setSaved] = useState(contact);
  const [saveRecord] = useState(() => makeSaveRecord(appStore, CONTACTS, contact?._id));

  const showStep = (next: AddContactStep) => {
    animateLayout();
    setStep(next);
  };

  const save = async (form: ContactForm) => {
    const isSameSession = createSessionCheck(appStore);
    Keyboard.dismiss();
    showStep(AddContactStep.Loading);
    let hasChanged = false;
    try {
      const inBook = await saveRecord(createContactRequest(form, saved));
      hasChanged = true;
      setSaved(inBook);
      if (form.isWhitelisted && canBeWhitelisted(form, inBook)) {
        await sendAndVerify(appStore, {
          send: () => cryptoAddressesApi.cryptoAddressesWhitelist(inBook._id),
          fetch: fetchAddressBook,
          find: (book) =>
            book.some(
              ({ _id, whitelistedStatus }) =>
                _id === inBook._id && whitelistedStatus !== CryptoAddressWhitelistingStatus.NonWhitelisted,
            ),
        });
      }
      showStep(AddContactStep.Success);
    } catch (failure) {
      showStep(AddContactStep.EnteringInfo);
      if (isSameSession()) alertFailure(failure);
    }
    if (hasChanged) onCreated();
  };
  return { step, saved, save };
}

/**
 * Returns the contact in a response. If its whitelisting status is missing, the address counts as not whitelisted.
 * Otherwise, the app would silently skip the whitelisting that the user has requested.
 */
function getContact(reply: { data: CryptoAddress } | undefined): CryptoAddress {
  if (!reply?.data?._id) throw new TypeError('The response contains no contact');
  const { whitelistedStatus = CryptoAddressWhitelistingStatus.NonWhitelisted } = reply.data;
  return { ...reply.data, whitelistedStatus };
}
