import { useRef, useState } from 'react';
import { animateLayout } from '@/platform/layout_animation';
import { openUrl } from '@/platform/open_url';
import { RestApiService, type RestFailure } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { type AnyText, phrase } from '@/translations';
import { captchaHeader } from '../session/captcha_header';

type State = {
  /** First the address, then the code that was mailed to it. */
  stage: 1 | 2;
  email: string;
  emailError: AnyText;
  code: string;
  codeError: AnyText;
  loading: boolean;
};

const INITIAL: State = { stage: 1, email: '', emailError: '', code: '', codeError: '', loading: false };

/** The browser comes up over the app by then. */
const HIDE_MS = 3000;

const reasonOf = ({ data }: RestFailure): AnyText =>
  data?.message ? phrase(data.message) : 'common:please_try_again';

/** The way to a reset of two-factor codes: the rest of it happens on the page that it opens in the end. */
export function useTwoFactorReset(hide: () => void) {
  const { authStore } = useStores();
  const [state, setState] = useState(INITIAL);
  const change = (part: Partial<State>) => setState((before) => ({ ...before, ...part }));
  /** Only the latest request counts, and none after a restart. */
  const latest = useRef(0);
  const { email, code } = state;

  const sendCode = async () => {
    latest.current += 1;
    const number = latest.current;
    animateLayout();
    change({ stage: 2, emailError: '' });
    try {
      await RestApiService.authApi.authSendResetMfaEmail({ email }, await captchaHeader(authStore));
    } catch (error) {
      if (number !== latest.current) return;
      animateLayout();
      change({ stage: 1, emailError: reasonOf(error as RestFailure) });
    }
  };

  const submitCode = async () => {
    latest.current += 1;
    const number = latest.current;
    animateLayout();
    change({ loading: true, codeError: '' });
    let codeError: AnyText = 'default_errors:incorrect_code';
    try {
      const body = { code, email };
      const reply = await RestApiService.authApi.authConfirmResetMfaCode(
        body,
        await captchaHeader(authStore),
      );
      if (number !== latest.current) return;
      if (typeof reply?.data === 'string') {
        openUrl(reply.data);
        setTimeout(() => {
          if (number !== latest.current) return;
          change({ loading: false });
          hide();
        }, HIDE_MS);
        return;
      }
    } catch (error) {
      codeError = reasonOf(error as RestFailure);
    }
    if (number === latest.current) change({ loading: false, codeError });
  };

  const startOver = () => {
    latest.current += 1;
    setState(INITIAL);
    hide();
  };

  return { ...state, change, sendCode, submitCode, startOver };
}
