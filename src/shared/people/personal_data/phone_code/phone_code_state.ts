import type { TwilioChannel } from '@/api/enums/user';

/** How a phone number is being proved: by which way the code comes, and when it may be asked for again. */
export type PhoneCodeState =
  | { step: 'closed' }
  | { step: 'choosing' }
  | { step: 'typing'; channel: TwilioChannel; resendFrom: number };

export type PhoneCodeEvent =
  | { type: 'ask' }
  | { type: 'choose'; channel: TwilioChannel; now: number }
  | { type: 'resend'; now: number }
  | { type: 'not_sent' }
  | { type: 'close' };

const RESEND_AFTER = 60_000;

export const CLOSED: PhoneCodeState = { step: 'closed' };

/** Every closing forgets the channel: the next attempt starts with the choice, and with a new code. */
export function nextPhoneCodeState(state: PhoneCodeState, event: PhoneCodeEvent): PhoneCodeState {
  switch (event.type) {
    case 'ask':
      return { step: 'choosing' };
    case 'choose':
      if (state.step !== 'choosing') return state;
      return { step: 'typing', channel: event.channel, resendFrom: event.now + RESEND_AFTER };
    case 'resend':
      return state.step === 'typing' ? { ...state, resendFrom: event.now + RESEND_AFTER } : state;
    case 'not_sent':
      return state.step === 'typing' ? { ...state, resendFrom: 0 } : state; // nobody waits for a code that never left
    case 'close':
      return CLOSED;
  }
}
