/*
 * Feeds lists of events to the state function, starting from CLOSED, and compares the state after
 * the last one. The events carry their own time, so the tests need neither a clock nor a rendered
 * sheet.
 */
import { CLOSED, nextPhoneCodeState, type PhoneCodeEvent } from './phone_code_state';

/**
 * With a time of 0, the expected `resendFrom` is simply the waiting time of 60,000 ms. A resend at
 * 70,000 accordingly gives 130,000.
 */
const byText: PhoneCodeEvent = { type: 'choose', channel: 'sms', now: 0 };
const byCall: PhoneCodeEvent = { type: 'choose', channel: 'call', now: 0 };
const start: PhoneCodeEvent = { type: 'start' };
const close: PhoneCodeEvent = { type: 'close' };
const typing = (channel: string, resendFrom: number) => ({ step: 'typing', channel, resendFrom });

test.each<[string, PhoneCodeEvent[], object]>([
  [
    'asks the user whether to send the phone code by text message or by a call',
    [start],
    { step: 'choosing' },
  ],
  ['ignores a choice between text message and call while the sheet is closed', [byText], CLOSED],
  [
    'opens the sheet for the phone code after the user has chosen a call',
    [start, byCall],
    typing('call', 60_000),
  ],
  [
    'ignores the second choice if the user taps two options quickly',
    [start, byText, byCall],
    typing('sms', 60_000),
  ],
  [
    'sends another phone code in the same way as the first',
    [start, byCall, { type: 'resend', now: 70_000 }],
    typing('call', 130_000),
  ],
  [
    'lets the user request another phone code at once if the first was not sent',
    [start, byText, { type: 'not_sent' }],
    typing('sms', 0),
  ],
  [
    'forgets whether the user has chosen a text message or a call when the sheet closes',
    [start, byText, close],
    CLOSED,
  ],
  [
    "stays closed if the phone code can't be sent and the user has closed the sheet",
    [start, byText, close, { type: 'not_sent' }],
    CLOSED,
  ],
  [
    'after the sheet has been closed, lets the user choose a call instead of a text message',
    [start, byText, close, start, byCall],
    typing('call', 60_000),
  ],
])('%s', (_, events, expected) => {
  // `reduce` also passes the index and the array to the state function, so an optional third
  // parameter there would receive the index.
  expect(events.reduce(nextPhoneCodeState, CLOSED)).toEqual(expected);
});
