import type { TwilioChannel } from '@/api/enums/user';

/**
 * Current step of verifying a phone number. `channel` is the way in which the code is sent: by text message or by a
 * call. `resendFrom` is the time from which the user can request another code.
 */
export type PhoneCodeState =
  | { step: 'closed' }
  | { step: 'choosing' }
  | { step: 'typing'; channel: TwilioChannel; resendFrom: number };

export type PhoneCodeEvent =
  | { type: 'start' }
  | { type: 'choose'; channel: TwilioChannel; now: number }
  | { type: 'resend'; now: number }
  | { type: 'not_sent' }
  | { type: 'close' };

const RESEND_AFTER = 60_000;

export const CLOSED: PhoneCodeState = { step: 'closed' };

/**
 * Returns the next state of the sheet for phone codes. Closing the sheet discards the choice between a text message and
 * a call. The next time, the user chooses again and receives a new code.
 */
export function nextPhoneCodeState(state: PhoneCodeState, event: PhoneCodeEvent): PhoneCodeState {
  switch (event.type) {
    case 'start':
      return { step: 'choosing' };
    case 'choose':
      if (state.step !== 'choosing') return state;
      return { step: 'typing', channel: event.channel, resendFrom: event.now + RESEND_AFTER };
    case 'resend':
      return state.step === 'typing' ? { ...state, resendFrom: event.now + RESEND_AFTER } : state;
    case 'not_sent':
      // The user can request another code at once, because the latest one was not sent.
      return state.step === 'typing' ? { ...state, resendFrom: 0 } : state;
    case 'close':
      return CLOSED;
  }
}
