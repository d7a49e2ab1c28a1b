import { useState } from 'react';
import { Keyboard } from 'react-native';
import { ownSession } from '@/actions/own_session';
import { tellFailure } from '@/actions/tell_failure';
import type { CryptoAddress } from '@/api/records/address_book';
import { animateLayout } from '@/platform/layout_animation';
import { isReplyLost } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { type ContactForm, canBeWhitelisted, requestOf } from './contact_form';

const { cryptoAddressesApi } = RestApiService;

export enum AddContactStep {
  EnteringInfo = 0,
  Loading = 1,
  Success = 2,
}

/** Saves a contact and has its address whitelisted; `onCreated` runs whenever the book may have changed. */
export function useSaveContact(contact: CryptoAddress | undefined, onCreated: () => void) {
  const appStore = useStores();
  const [step, setStep] = useState(AddContactStep.EnteringInfo);
  /** It is in the book even if the whitelisting fails: the next press changes it. */
  const [saved, setSaved] = useState(contact);

  const go = (next: AddContactStep) => {
    animateLayout();
    setStep(next);
  };

  const save = async (form: ContactForm) => {
    const lasts = ownSession(appStore);
    Keyboard.dismiss();
    go(AddContactStep.Loading);
    let hasChanged = false;
    try {
      const request = requestOf(form, Boolean(saved));
      const reply = await (saved
        ? cryptoAddressesApi.cryptoAddressesUpdate(saved._id, request)
        : cryptoAddressesApi.cryptoAddressesCreate(request));
      if (!reply) throw new Error('The back end sent no contact');
      hasChanged = true;
      setSaved(reply.data);
      if (form.isWhitelisted && canBeWhitelisted(form, reply.data)) {
        await cryptoAddressesApi.cryptoAddressesWhitelist(reply.data._id);
      }
      go(AddContactStep.Success);
    } catch (failure) {
      hasChanged ||= isReplyLost(failure);
      go(AddContactStep.EnteringInfo);
      if (lasts()) tellFailure(failure);
    }
    if (hasChanged) onCreated();
  };
  return { step, saved, save };
}
