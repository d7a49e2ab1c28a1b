/*
 * Connects the form for a trusted contact to the exchange. Edits are merged into `form`, and
 * `save` turns them into a request, which goes through a save function that is made once per
 * mounted form. After a success it shows a message, calls `next` and goes back, in that order. The
 * email error is derived from the text and shown only once the field has been checked.
 */
import { useState } from 'react';
import { makeSaveRecord, type RecordKind } from '@/actions/requests/save_record';
import { sendWithLoader } from '@/actions/requests/send_with_loader';
import type { TrustedContactRequest, UserTrustedContact } from '@/api/records/trusted_contacts';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { alert } from '@/platform/alert';
import { RestApiService } from '@/services/rest_api_service';
import { fetchTrustedContacts } from '@/services/trusted_contacts';
import { getEmailValidationError } from '@/services/validators';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import {
  createTrustedContactForm,
  createTrustedContactRequest,
  type TrustedContactForm,
} from './trusted_contact_form';

const { trustedContactsApi } = RestApiService;

const TRUSTED_CONTACTS: RecordKind<TrustedContactRequest, UserTrustedContact> = {
  fetch: fetchTrustedContacts,
  create: (request) => trustedContactsApi.createUserTrustedContact(request),
  update: (id, request) => trustedContactsApi.updateUserTrustedContact(id, request),
  // Identifies a contact by names and email address. The phone number isn't part of the key, so a
  // contact whose number was corrected between two attempts still has the same key.
  getKey: ({ firstName, lastName, email }) => [firstName, lastName, email],
};

/**
 * State and actions of the form for a trusted contact. Saving updates `contact`, or creates a new contact if `contact`
 * is undefined. In both cases, `next` is called after the contact has been saved.
 */
export function useTrustedContactForm(contact?: UserTrustedContact, next?: () => void) {
  const appStore = useStores();
  const navigation = useAppNavigation();
  // The initializer runs once, so repeated attempts use the same save function and whatever it
  // remembers between them. Made on each render, it would start afresh after every edit.
  const [saveContact] = useState(() => makeSaveRecord(appStore, TRUSTED_CONTACTS, contact?._id));
  const [form, setForm] = useState(() => createTrustedContactForm(contact));
  /** True after the email field has lost focus. The field's error is hidden until then. */
  const [isEmailChecked, setIsEmailChecked] = useState(false);
  const emailProblem = getEmailValidationError(form.email.trim());

  const save = async () => {
    const request = createTrustedContactRequest(form);
    if (!request) return;
    // The code is compared after the request has been built, so an incomplete form returns
    // silently above, and a complete one with a foreign address gets an explanation.
    if (request.address.countryCode !== 'CA') {
      alert(i18n.t('verify_identity:trusted.bad_country'));
      return;
    }
    if (!(await sendWithLoader(appStore, () => saveContact(request)))) return;
    // The text depends on the `contact` argument, so a new contact is reported as created even if
    // a repeated attempt ended in an update.
    alert('', i18n.t(contact ? 'verify_identity:trusted.updated' : 'verify_identity:trusted.created'));
    next?.();
    navigation.goBack();
  };

  return {
    form,
    // The merge is shallow: a changed `address` replaces the whole previous address, so callers
    // pass it complete.
    change: (changed: Partial<TrustedContactForm>) => setForm((before) => ({ ...before, ...changed })),
    emailError: isEmailChecked ? emailProblem : '',
    clearEmailError: () => setIsEmailChecked(false),
    checkEmail: () => {
      setIsEmailChecked(true);
      return !emailProblem;
    },
    save,
  };
}
