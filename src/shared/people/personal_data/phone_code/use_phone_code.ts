import { useReducer } from 'react';
import { underCover } from '@/actions/requests/under_cover';
import type { TwilioChannel } from '@/api/enums/user';
import { useLater } from '@/listeners/use_later';
import { failureText } from '@/services/failure_text';
import { RestApiService, type RestFailure } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { CLOSED, nextPhoneCodeState } from './phone_code_state';

/** The loader has left the screen by then. */
const MESSAGE_DELAY = 400;

/**
 * Sends a code to a phone, by the channel that the user chooses: `ask` begins. `picker` and `sheet` are for the two sheets.
 * If a code can't be sent, the reason is shown and the code can be requested again at once. `explain` returns true for a
 * failure that it has shown in its own way.
 */
export function usePhoneCode(phoneNumber: string, explain?: (failure: RestFailure) => boolean) {
  const appStore = useStores();
  const later = useLater();
  const [state, tell] = useReducer(nextPhoneCodeState, CLOSED);
  const close = () => tell({ type: 'close' });

  const send = async (channel: TwilioChannel) => {
    try {
      await RestApiService.userApi.userPhoneSendCode({ channel, phoneNumber });
    } catch (failure) {
      tell({ type: 'not_sent' });
      if (!explain?.(failure as RestFailure))
        later(() => appStore.utilsStore.setTopMessageKey(failureText(failure)), MESSAGE_DELAY);
    }
  };

  const choose = async (channel: TwilioChannel) => {
    tell({ type: 'choose', channel, now: Date.now() });
    await underCover(appStore, () => send(channel));
  };

  const resend = async () => {
    if (state.step !== 'typing') return;
    tell({ type: 'resend', now: Date.now() });
    await send(state.channel);
  };

  return {
    ask: () => tell({ type: 'ask' }),
    close,
    picker: { isVisible: state.step === 'choosing', hide: close, confirm: choose },
    sheet: {
      isVisible: state.step === 'typing',
      hide: close,
      resend,
      resendFrom: state.step === 'typing' ? state.resendFrom : 0,
    },
  };
}
