import { CLOSED, nextPhoneCodeState, type PhoneCodeEvent } from './phone_code_state';

const byText: PhoneCodeEvent = { type: 'choose', channel: 'sms', now: 0 };
const byCall: PhoneCodeEvent = { type: 'choose', channel: 'call', now: 0 };
const ask: PhoneCodeEvent = { type: 'ask' };
const close: PhoneCodeEvent = { type: 'close' };
const typing = (channel: string, resendFrom: number) => ({ step: 'typing', channel, resendFrom });

test.each<[string, PhoneCodeEvent[], object]>([
  ['the choice comes first', [ask], { step: 'choosing' }],
  ['no code is sent without having been asked for', [byText], CLOSED],
  ['a chosen way opens the sheet', [ask, byCall], typing('call', 60_000)],
  ['a second press on the choice changes nothing', [ask, byText, byCall], typing('sms', 60_000)],
  ['again goes the same way', [ask, byCall, { type: 'resend', now: 70_000 }], typing('call', 130_000)],
  [
    'a code that was not sent can be asked for at once',
    [ask, byText, { type: 'not_sent' }],
    typing('sms', 0),
  ],
  ['a closed sheet forgets the way', [ask, byText, close], CLOSED],
  ['a failure told after the closing opens nothing', [ask, byText, close, { type: 'not_sent' }], CLOSED],
  ['the next attempt may take another way', [ask, byText, close, ask, byCall], typing('call', 60_000)],
])('%s', (_, events, expected) => {
  expect(events.reduce(nextPhoneCodeState, CLOSED)).toEqual(expected);
});
