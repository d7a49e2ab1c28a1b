import { decideSession, judgeAnswer, type SessionState } from './session_decision';

const MINUTE = 60_000;
const down: SessionState = {
  appState: 'active',
  awayMs: 0,
  isConnected: true,
  isGatewayConnected: false,
  isSessionUp: false,
  awaitsMoney: false,
};
const up = { ...down, isGatewayConnected: true, isSessionUp: true };
const back = (minutes: number) => ({ ...up, awayMs: minutes * MINUTE });

test.each([
  ['a cold start, or a lost line, however long the session lasts', down, ['connect']],
  ['no network', { ...down, isConnected: false }, []],
  ['in a pocket', { ...down, appState: 'background', awayMs: 45 * MINUTE }, []],
  ['while it connects', { ...down, isGatewayConnected: true }, []],
  ['a look at another app', back(1), []],
  ['two minutes in another app', back(2), ['leave the line', 'connect']],
  ['the same, with an order on its way', { ...back(2), awaitsMoney: true }, []],
  ['the same, with the line already lost', { ...down, awayMs: 2 * MINUTE }, ['connect']],
  ['nearly half an hour away', back(29.99), ['leave the line', 'connect']],
  ['half an hour away', back(30), ['sign out', 'connect']],
  ['half an hour away, offline', { ...back(30), isConnected: false }, ['sign out']],
] as [string, SessionState, string[]][])('%s', (_, state, steps) => {
  expect(decideSession(state)).toEqual(steps);
});

test.each([
  ['token', { Authenticated: true, SessionToken: 'token' }, 'accepted'],
  ['', { Authenticated: false, SessionToken: '' }, 'accepted'],
  ['token', { Authenticated: false, SessionToken: '' }, 'denied'],
  ['token', { result: false, errormsg: 'Server Error', errorcode: 102 }, 'refused'],
  ['', 'Endpoint Not Found', 'refused'],
  ['token', null, 'refused'],
])('the token "%s", answered with %j, is %s', (token, answer, verdict) => {
  expect(judgeAnswer(token, answer)).toBe(verdict);
});
