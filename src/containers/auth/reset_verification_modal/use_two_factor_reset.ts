import { useRef, useState } from 'react';
import { callWithCaptcha } from '@/actions/sign_in/captcha';
import { animateLayout } from '@/platform/layout_animation';
import { openUrl } from '@/platform/open_url';
import { failureText } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import type { AnyText } from '@/translations';

const { authApi } = RestApiService;

type State = {
  /**
   * Step of the form. In step 1, the user enters an email address. In step 2, the user enters the code that was sent to
   * this address.
   */
  stage: 1 | 2;
  email: string;
  emailError: AnyText;
  code: string;
  codeError: AnyText;
  loading: boolean;
};

const INITIAL: State = { stage: 1, email: '', emailError: '', code: '', codeError: '', loading: false };

/**
 * Delay in ms between opening the web page and closing the dialog. The browser then covers the app, so the user doesn't
 * see the dialog close.
 */
const HIDE_MS = 3000;

/** Requests a reset of two-factor codes. At the end, opens a web page on which the user completes the reset. */
export function useTwoFactorReset(hide: () => void) {
  const { authStore } = useStores();
  const [state, setState] = useState(INITIAL);
  const change = (part: Partial<State>) => setState((before) => ({ ...before, ...part }));
  /** Increases with each request and when the user starts over, so that responses to previous requests are ignored. */
  const latest = useRef(0);
  const { email, code } = state;

  const begin = () => {
    latest.current += 1;
    const number = latest.current;
    animateLayout();
    return () => number === latest.current;
  };

  const sendCode = async () => {
    const isLatest = begin();
    change({ stage: 2, emailError: '' });
    try {
      await callWithCaptcha(
        authStore,
        (options) => authApi.authSendResetMfaEmail({ email }, options),
        isLatest,
      );
    } catch (failure) {
      if (!isLatest()) return;
      animateLayout();
      change({ stage: 1, emailError: failureText(failure, 'common:please_try_again') });
    }
  };

  const submitCode = async () => {
    const isLatest = begin();
    change({ loading: true, codeError: '' });
    let codeError: AnyText = 'default_errors:incorrect_code';
    try {
      const body = { code, email };
      const reply = await callWithCaptcha(
        authStore,
        (options) => authApi.authConfirmResetMfaCode(body, options),
        isLatest,
      );
      if (!isLatest()) return;
      if (typeof reply?.data === 'string') {
        void openUrl(reply.data);
        setTimeout(() => {
          if (!isLatest()) return;
          change({ loading: false });
          hide();
        }, HIDE_MS);
        return;
      }
    } catch (failure) {
      codeError = failureText(failure, 'common:please_try_again');
    }
    if (isLatest()) change({ loading: false, codeError });
  };

  const startOver = () => {
    latest.current += 1;
    setState(INITIAL);
    hide();
  };

  return { ...state, change, sendCode, submitCode, startOver };
}
