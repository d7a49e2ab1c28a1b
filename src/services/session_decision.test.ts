/*
 * Checks the verdict on the engine's replies to a session token. A reply that isn't an object,
 * such as an error text or null, counts as refused, not as denied.
 */
import { checkSessionReply } from './session_decision';

test.each([
  ['token', { Authenticated: true, SessionToken: 'token' }, 'accepted'],
  ['', { Authenticated: false, SessionToken: '' }, 'accepted'],
  ['token', { Authenticated: false, SessionToken: '' }, 'denied'],
  ['token', { result: false, errormsg: 'Server Error', errorcode: 102 }, 'refused'],
  ['', 'Endpoint Not Found', 'refused'],
  ['token', null, 'refused'],
])(
  'evaluates the reply to the session token "%s": %j means that the session is %s',
  (token, reply, verdict) => {
    expect(checkSessionReply(token, reply)).toBe(verdict);
  },
);
