import { useReducer } from 'react';
import { withLoader } from '@/actions/requests/with_loader';
import type { TwilioChannel } from '@/api/enums/user';
import { useLater } from '@/listeners/use_later';
import { failureText } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import type { RestFailure } from '@/services/rest_failure';
import { useStores } from '@/stores/context';
import { CLOSED, nextPhoneCodeState } from './phone_code_state';

/** Delay in ms before an error message appears. It gives the loader time to disappear. */
const MESSAGE_DELAY = 400;

/** Sends a verification code to a phone number. */
export function usePhoneCode(
  phoneNumber: string,
  /** Called if the code can't be sent. If it returns true, the usual error message isn't shown. */
  explain?: (failure: RestFailure) => boolean,
) {
  const appStore = useStores();
  const later = useLater();
  const [state, dispatch] = useReducer(nextPhoneCodeState, CLOSED);
  const close = () => dispatch({ type: 'close' });

  const send = async (channel: TwilioChannel) => {
    try {
      await RestApiService.userApi.userPhoneSendCode({ channel, phoneNumber });
    } catch (failure) {
      dispatch({ type: 'not_sent' });
      if (!explain?.(failure as RestFailure))
        later(() => appStore.utilsStore.setTopMessageKey(failureText(failure)), MESSAGE_DELAY);
    }
  };

  const choose = async (channel: TwilioChannel) => {
    dispatch({ type: 'choose', channel, now: Date.now() });
    await withLoader(appStore, () => send(channel));
  };

  const resend = async () => {
    if (state.step !== 'typing') return;
    dispatch({ type: 'resend', now: Date.now() });
    await send(state.channel);
  };

  return {
    /** Asks the user whether to send a text message or to call. */
    start: () => dispatch({ type: 'start' }),
    close,
    /** Props of the sheet for choosing between a text message and a call. */
    picker: { isVisible: state.step === 'choosing', hide: close, confirm: choose },
    /** Props of `PhoneCodeSheet`. */
    sheet: {
      isVisible: state.step === 'typing',
      hide: close,
      resend,
      resendFrom: state.step === 'typing' ? state.resendFrom : 0,
    },
  };
}
