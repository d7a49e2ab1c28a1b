/*
 * Holds the values of a trusted contact's form and saves them. Saving builds the request, requires
 * a Canadian address, sends the request, and on success shows a message, calls `next` and goes
 * back. Creation has its own recovery for a lost reply, which looks for the contact among the
 * stored ones.
 */
import { useState } from 'react';
import { sendCovered } from '@/actions/requests/send_covered';
import type { TrustedContact, TrustedContactRequest } from '@/api/records/trusted_contacts';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { alert } from '@/platform/alert';
import { isReplyLost } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import { readTrustedContacts } from '@/services/trusted_contacts';
import { getEmailValidationError } from '@/services/validators';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { type ContactForm, contactForm, contactRequestOf } from './contact_form';

const { trustedContactsApi } = RestApiService;

/** Without an answer the contact may be there already, and another try would name them twice. */
async function create(request: TrustedContactRequest) {
  try {
    await trustedContactsApi.createUserTrustedContact(request);
  } catch (failure) {
    // Other failures skip the lookup: `known` is then empty, nothing matches, and the failure is
    // thrown again. If the lookup itself fails, its own error is thrown instead.
    const known = isReplyLost(failure) ? await readTrustedContacts() : [];
    // Compares names and email address exactly, and leaves out the phone number, relationship and
    // address. One match means that the creation is treated as successful.
    const isSame = (one: TrustedContact) =>
      (['firstName', 'lastName', 'email'] as const).every((part) => one[part] === request[part]);
    if (!known.some(isSame)) throw failure;
  }
}

/** Adds a trusted contact, or changes the given one; `next` runs once that is done. */
export function useContactForm(contact?: TrustedContact, next?: () => void) {
  const appStore = useStores();
  const navigation = useAppNavigation();
  const [form, setForm] = useState(() => contactForm(contact));
  /** Until they have left the field, nobody hears what is wrong with it. */
  const [isEmailJudged, setIsEmailJudged] = useState(false);
  // Derived from the current text on each render, and trimmed so that a space typed after the
  // address isn't reported as an error.
  const emailProblem = getEmailValidationError(form.email.trim());

  const save = async () => {
    const request = contactRequestOf(form);
    if (!request) return;
    if (request.address.countryCode !== 'CA') {
      alert(i18n.t('verify_identity:trusted.bad_country'));
      return;
    }
    const send = () =>
      contact ? trustedContactsApi.updateUserTrustedContact(contact._id, request) : create(request);
    // A false result ends here, so the form stays open with its values and the user can try again.
    if (!(await sendCovered(appStore, send))) return;
    alert('', i18n.t(contact ? 'verify_identity:trusted.updated' : 'verify_identity:trusted.created'));
    next?.();
    navigation.goBack();
  };

  return {
    form,
    // Merges into the latest state, so two changes before the next render are both kept.
    change: (changed: Partial<ContactForm>) => setForm((before) => ({ ...before, ...changed })),
    emailError: isEmailJudged ? emailProblem : '',
    clearEmailError: () => setIsEmailJudged(false),
    checkEmail: () => {
      setIsEmailJudged(true);
      // Returns the result directly, because the state set above is visible only in the next
      // render.
      return !emailProblem;
    },
    save,
  };
}
