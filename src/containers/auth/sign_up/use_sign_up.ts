/*
 * Holds the sign-up form and takes it through two steps. submit checks the trimmed entries and
 * either shows an error or opens the consent question; register then takes the answer, creates the
 * account behind the loader and moves on to e-mail verification. Both work on the same trimmed
 * copy of the form, which is derived again on each render. A ref remembers the entries of an
 * attempt whose reply was lost, so that a repeat with the same entries can tell createAccount that
 * the account may exist.
 */
import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { alertFailure } from '@/actions/alert_failure';
import { withLoader } from '@/actions/requests/with_loader';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { alert } from '@/platform/alert';
import { animateLayout } from '@/platform/layout_animation';
import { AnalyticsEventAction, AnalyticsManager } from '@/services/analytics_manager';
import { isRefusedFor, isReplyLost } from '@/services/failure_text';
import { useStores } from '@/stores/context';
import { type AnyText, i18n } from '@/translations';
import { createAccount } from './create_account';
import {
  EMPTY_FORM,
  type Field,
  type FormErrors,
  findErrors,
  findFirstError,
  removeFixedErrors,
  SAME_AS_PASSWORD,
  type SignUpForm,
  trimForm,
} from './sign_up_form';
import { usePromoCode } from './use_promo_code';

/**
 * Manages the state of the sign-up form and creates the account. `showField` must scroll to a field, so that its error
 * is visible.
 */
export function useSignUp(showField: (field: Field) => void) {
  const appStore = useStores();
  const navigation = useAppNavigation();
  const promo = usePromoCode();
  const [form, setForm] = useState<SignUpForm>(EMPTY_FORM);
  const [errors, setErrors] = useState<FormErrors>(EMPTY_FORM);
  const [isConsentVisible, setIsConsentVisible] = useState(false);
  /** Account data of a sign-up whose response was lost. The account may already exist. */
  const lost = useRef('');

  const entered = trimForm(form);
  const showError = (field: Field, error: AnyText) => {
    setErrors((before) => ({ ...before, [field]: error }));
    showField(field);
  };

  const submit = () => {
    const found = findErrors(entered);
    const wrong = findFirstError(found);
    const { userName, password } = entered;
    Keyboard.dismiss();
    animateLayout();
    // The order of the checks matters. A password equal to the user name also contains it, so
    // equality is tested first and gets a field error. The looser test ignores case: "olivia" in
    // "Olivia2024" ends in an alert.
    if (wrong) {
      setErrors(found);
      showField(wrong);
    } else if (userName === password) showError('userName', SAME_AS_PASSWORD);
    else if (password.toLowerCase().includes(userName.toLowerCase()))
      alert(i18n.t('sign_up:wrong_field'), i18n.t('sign_up:contain_username'));
    else setIsConsentVisible(true);
  };

  const register = async (receiveMarketingEmails: boolean) => {
    const { email, password, userName } = entered;
    // Serializing an array keeps the borders between the values, so "ab" and "c" don't compare
    // equal to "a" and "bc".
    const account = JSON.stringify([email, password, userName]);
    setIsConsentVisible(false);
    try {
      const promoCode = promo.isValid ? promo.code : undefined;
      // True only if all three values equal those of the lost attempt. Changing one letter of the
      // e-mail makes it false again.
      const mayExist = lost.current === account;
      const create = () =>
        createAccount(appStore.authStore, entered, { receiveMarketingEmails, promoCode, mayExist });
      await withLoader(appStore, create);
      AnalyticsManager.setEvent(AnalyticsEventAction.SignUp);
      // The user may have left the form while the request ran, and must not be pulled to another
      // screen then.
      if (navigation.isFocused())
        navigation.replace(SCREENS_CONFIG.AUTH.VERIFY_EMAIL, { email, password, userName });
    } catch (failure) {
      // Remembering the entries doesn't end the handling: the user still gets a message from the
      // lines below.
      if (isReplyLost(failure)) lost.current = account;
      if (isRefusedFor(failure, 'EMAIL_EXIST')) showError('email', 'default_errors:email_exist');
      else alertFailure(failure, 'default_errors:error');
    }
  };

  const change = (field: Field, text: string) => {
    setForm((before) => ({ ...before, [field]: text }));
    setErrors((before) =>
      removeFixedErrors({ ...before, [field]: '' }, trimForm({ ...form, [field]: text })),
    );
  };

  return {
    form,
    errors,
    change,
    clearError: (field: Field) => setErrors((before) => ({ ...before, [field]: '' })),
    /**
     * Checks a field after it has lost focus, and shows an error if the value is invalid. If the value is valid, an
     * error from the last sign-up attempt stays visible, such as "Email already exists".
     */
    check: (field: Field) =>
      setErrors((before) => ({ ...before, [field]: findErrors(entered)[field] || before[field] })),
    promo,
    submit,
    isConsentVisible,
    hideConsent: () => setIsConsentVisible(false),
    register,
  };
}
