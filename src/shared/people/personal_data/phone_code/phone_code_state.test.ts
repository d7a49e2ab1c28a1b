import { CLOSED, nextPhoneCodeState, type PhoneCodeEvent } from './phone_code_state';

const byText: PhoneCodeEvent = { type: 'choose', channel: 'sms', now: 0 };
const byCall: PhoneCodeEvent = { type: 'choose', channel: 'call', now: 0 };
const start: PhoneCodeEvent = { type: 'start' };
const close: PhoneCodeEvent = { type: 'close' };
const typing = (channel: string, resendFrom: number) => ({ step: 'typing', channel, resendFrom });

test.each<[string, PhoneCodeEvent[], object]>([
  ['asks for the channel first', [start], { step: 'choosing' }],
  ['ignores a channel while the sheet is closed', [byText], CLOSED],
  ['opens the code sheet after the user has chosen a channel', [start, byCall], typing('call', 60_000)],
  ['ignores a second choice on a double tap', [start, byText, byCall], typing('sms', 60_000)],
  [
    'sends another code over the same channel',
    [start, byCall, { type: 'resend', now: 70_000 }],
    typing('call', 130_000),
  ],
  [
    'allows another code at once if the first was not sent',
    [start, byText, { type: 'not_sent' }],
    typing('sms', 0),
  ],
  ['forgets the channel when the sheet closes', [start, byText, close], CLOSED],
  ['stays closed if sending the code fails later', [start, byText, close, { type: 'not_sent' }], CLOSED],
  [
    'allows a different channel on the next attempt',
    [start, byText, close, start, byCall],
    typing('call', 60_000),
  ],
])('%s', (_, events, expected) => {
  expect(events.reduce(nextPhoneCodeState, CLOSED)).toEqual(expected);
});
