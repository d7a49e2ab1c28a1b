import dayjs from 'dayjs';
import { decideSession, type SessionState } from './session_decision';

const now = dayjs('2027-01-01T12:00:00');
const down: SessionState = {
  appState: 'active',
  isReachable: true,
  isGatewayConnected: false,
  isSessionUp: false,
  sessionTime: null,
};
const up = { ...down, isGatewayConnected: true, isSessionUp: true };
const ago = (minutes: number, seconds = 0) => now.subtract(minutes * 60 + seconds, 'second').format();

test.each([
  ['a cold start', down, 'connect'],
  ['no network', { ...down, isReachable: false }, 'nothing'],
  ['in a pocket', { ...down, appState: 'background' }, 'nothing'],
  ['while it connects', { ...down, isGatewayConnected: true }, 'nothing'],
  ['a lost connection', { ...down, sessionTime: ago(5) }, 'connect'],
  ['29 minutes and 59 seconds', { ...up, sessionTime: ago(29, 59) }, 'nothing'],
  ['half an hour', { ...up, sessionTime: ago(30) }, 'sign out'],
  [
    'half an hour, going to the background',
    { ...up, appState: 'background', sessionTime: ago(30) },
    'sign out',
  ],
  ['half an hour, offline', { ...down, isReachable: false, sessionTime: ago(45) }, 'sign out'],
  ['half an hour, in between', { ...up, appState: 'inactive', sessionTime: ago(45) }, 'nothing'],
] as [string, SessionState, string][])('%s', (_, state, decision) => {
  expect(decideSession(state, now)).toBe(decision);
});
