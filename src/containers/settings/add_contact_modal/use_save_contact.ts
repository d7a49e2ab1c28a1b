import { useState } from 'react';
import { Keyboard } from 'react-native';
import { alertFailure } from '@/actions/alert_failure';
import { createSessionCheck } from '@/actions/create_session_check';
import { makeCreateOnce } from '@/actions/requests/create_once';
import type { CryptoAddress, CryptoAddressRequest } from '@/api/records/address_book';
import { animateLayout } from '@/platform/layout_animation';
import { fetchAddressBook } from '@/services/address_book';
import { isReplyLost } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { type ContactForm, canBeWhitelisted, createContactRequest } from './contact_form';

const { cryptoAddressesApi } = RestApiService;

export enum AddContactStep {
  EnteringInfo = 0,
  Loading = 1,
  Success = 2,
}

/**
 * Saves a contact in the address book. If the user has requested it, also asks the back end to whitelist the contact's
 * address for withdrawals. Calls `onCreated` after a request that has possibly changed the address book.
 */
export function useSaveContact(contact: CryptoAddress | undefined, onCreated: () => void) {
  const appStore = useStores();
  const [step, setStep] = useState(AddContactStep.EnteringInfo);
  /**
   * Contact as stored in the address book. A new contact is created by a first request, and its address is whitelisted
   * by a second one. If only the second request fails, the next press updates the stored contact instead of creating a
   * duplicate.
   */
  const [saved, setSaved] = useState(contact);
  const [createOnce] = useState(makeCreateOnce);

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
      const request = createContactRequest(form, saved);
      const inBook = saved
        ? getContact(await cryptoAddressesApi.cryptoAddressesUpdate(saved._id, request))
        : await createOnce({
            send: async () => getContact(await cryptoAddressesApi.cryptoAddressesCreate(request)),
            find: () => findContact(request),
          });
      hasChanged = true;
      setSaved(inBook);
      if (form.isWhitelisted && canBeWhitelisted(form, inBook)) {
        await cryptoAddressesApi.cryptoAddressesWhitelist(inBook._id);
      }
      showStep(AddContactStep.Success);
    } catch (failure) {
      hasChanged ||= isReplyLost(failure);
      showStep(AddContactStep.EnteringInfo);
      if (isSameSession()) alertFailure(failure);
    }
    if (hasChanged) onCreated();
  };
  return { step, saved, save };
}

function getContact(reply: { data: CryptoAddress } | undefined): CryptoAddress {
  if (!reply) throw new Error('The response contains no contact');
  return reply.data;
}

const FIELDS = ['name', 'productId', 'accountProviderId', 'address'] as const;

async function findContact(request: CryptoAddressRequest) {
  const book = await fetchAddressBook();
  return book.find(
    (one) =>
      FIELDS.every((field) => one[field] === request[field]) && (one.tag || '') === (request.tag || ''),
  );
}
