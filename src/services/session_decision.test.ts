import { checkSessionReply, decideSession, type SessionState } from './session_decision';

const MINUTE = 60_000;
const down: SessionState = {
  appState: 'active',
  backgroundMs: 0,
  isConnected: true,
  isGatewayConnected: false,
  isSessionUp: false,
  isMovingMoney: false,
};
const up = { ...down, isGatewayConnected: true, isSessionUp: true };
const back = (minutes: number) => ({ ...up, backgroundMs: minutes * MINUTE });

test.each([
  ['connects after the start or a lost connection', down, ['connect']],
  ['does nothing without a network', { ...down, isConnected: false }, []],
  ['does nothing in the background', { ...down, appState: 'background', backgroundMs: 45 * MINUTE }, []],
  ['does nothing while the app is connecting', { ...down, isGatewayConnected: true }, []],
  ['keeps the connection after a minute in the background', back(1), []],
  ['reconnects after two minutes in the background', back(2), ['disconnect', 'connect']],
  [
    'keeps the connection after two minutes in the background if an order is pending',
    { ...back(2), isMovingMoney: true },
    [],
  ],
  [
    'connects after two minutes in the background if the connection was lost',
    { ...down, backgroundMs: 2 * MINUTE },
    ['connect'],
  ],
  ['reconnects after almost 30 minutes in the background', back(29.99), ['disconnect', 'connect']],
  ['signs out after 30 minutes in the background, and connects', back(30), ['sign out', 'connect']],
  [
    'signs out after 30 minutes in the background, even without a network',
    { ...back(30), isConnected: false },
    ['sign out'],
  ],
] as [string, SessionState, string[]][])('engine session: %s', (_, state, steps) => {
  expect(decideSession(state)).toEqual(steps);
});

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
