import { act, waitFor } from '@testing-library/react-native';
import { when } from 'mobx';
import { RestApiService } from '@/services/rest_api_service';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { enrolBiometrics } from '../sign_in/enrol_biometrics';
import { checkBiometry, disableBiometrics, isBiometricOn } from './biometric_sign_in';
import { disableTwoFactor, enableTwoFactor } from './two_factor';

let mockSecret: string | null = null;
let mockIsRefused = false;
/** Pending biometric prompt. Resolves when the user answers it. */
let mockAnswer: Promise<void> | undefined;
jest.mock('expo-secure-store', () => ({
  getItemAsync: async () => {
    await mockAnswer;
    if (mockIsRefused) throw new Error('The user cancelled the biometric prompt');
    return mockSecret;
  },
  setItemAsync: async (_: string, value: string) => {
    mockSecret = value;
  },
  deleteItemAsync: async () => {
    mockSecret = null;
  },
}));
const FINGER = 1;
const FACE = 2;
let mockTypes: number[] | null = [];
let mockIsFaceRefused = false;
jest.mock('expo-local-authentication', () => ({
  ...jest.requireActual('expo-local-authentication'),
  isEnrolledAsync: async () => {
    if (!mockTypes) throw new Error('The phone is busy');
    return mockTypes.length > 0 && !mockIsFaceRefused;
  },
  hasHardwareAsync: async () => !mockIsFaceRefused,
  supportedAuthenticationTypesAsync: async () => mockTypes,
}));
jest.mock('expo-application', () => ({ getIosIdForVendorAsync: async () => 'phone-1' }));

const app = openScreen();

/** Names of the security requests that the app has sent to the engine and the back end, oldest first. */
let sentRequests: string[] = [];
beforeAll(() => {
  const send = WebSocketManager.send.bind(WebSocketManager);
  jest.spyOn(WebSocketManager, 'send').mockImplementation((method, payload) => {
    if (/2FA|Logout/.test(method)) sentRequests.push(method);
    send(method, payload);
  });
  const { deviceAPIKeysApi } = RestApiService;
  for (const name of ['deviceApiKeysDelete', 'deviceApiKeysDeleteAll'] as const) {
    const call = deviceAPIKeysApi[name].bind(deviceAPIKeysApi) as (...args: unknown[]) => Promise<undefined>;
    jest.spyOn(deviceAPIKeysApi, name).mockImplementation((...args: unknown[]) => {
      sentRequests.push(name);
      return call(...args);
    });
  }
});

beforeEach(() => {
  appStore.authStore.setUsers([]);
  mockIsRefused = false;
  mockAnswer = undefined;
  mockTypes = [FINGER];
  mockIsFaceRefused = false;
});
afterEach(async () => {
  app.exchange.control.restore();
  app.signOut();
  await when(() => !appStore.authStore.isSocketSessionConnected);
});

const encode = (record: object) => Buffer.from(JSON.stringify(record)).toString('base64');
const keys = () => Object.keys(JSON.parse(Buffer.from(mockSecret ?? '', 'base64').toString() || '{}'));
const saved = () => appStore.authStore.users.map(({ auth }) => auth);

async function enterCode(code: string) {
  const { utilsStore } = appStore;
  await waitFor(() => expect(utilsStore.is2FAModalVisible).toBe(true));
  act(() => utilsStore.closeModal(code));
}

/**
 * Drops the connection after the app has sent a two-factor code, but before the engine replies. Reconnects once
 * `isBack` returns true.
 */
async function loseReply(isBack = () => true) {
  app.exchange.control.silence('Authenticate2FA');
  await waitFor(() => expect(sentRequests).toContain('Authenticate2FA'));
  app.exchange.control.dropSockets();
  await when(() => !appStore.authStore.isSocketSessionConnected);
  await waitFor(() => expect(isBack()).toBe(true), { timeout: 10_000 });
  app.exchange.control.restore();
  await app.connect();
}

const UNCLEAR = /^The exchange did not answer, so your two factor authentication may have changed/;
const ON = ['EnableGoogle2FA', 'Authenticate2FA'];
const OFF = ['Disable2FA', 'Authenticate2FA'];
const REVOKED = [...OFF, 'deviceApiKeysDeleteAll', 'Logout'];

/**
 * Special conditions of a test case. `fault` causes an error, such as a lost reply. `code` replaces the correct
 * two-factor code. `alerts` are the messages that the user should see.
 */
type Case = { fault?: () => unknown; code?: string; alerts?: (string | RegExp)[] };
const refused = (name: string) => ({ fault: () => app.exchange.control.refuse(name) });
const silent = (name: string) => ({ fault: () => app.exchange.control.silence(name) });
const wrong = { code: '000000', alerts: ['Code is incorrect'] };
const lost = { fault: () => loseReply() };
const lostForLong = {
  fault: () => loseReply(() => UNCLEAR.test(app.getAlerts()[0] ?? '')),
  alerts: [UNCLEAR],
};
const lostWithWrongCode = { ...lost, code: '000000', alerts: ['Something went wrong. Please try again.'] };
const unreadable = { fault: () => app.exchange.control.garble('Authenticate2FA') };

test.each<['on' | 'off', fault: string, userName: string, steps: string[], Case?]>([
  ['on', 'none', 'olivia', [...ON, 'Logout']],
  ['on', 'a wrong code', 'emma', ON, wrong],
  ['on', 'a refusal', 'emma', ON.slice(0, 1), { ...refused('EnableGoogle2FA'), alerts: ['Refused'] }],
  ['on', 'a wrong code and a lost reply', 'emma', ON, lostWithWrongCode],
  ['on', 'a lost reply', 'liam', [...ON, 'Logout'], lost],
  ['on', 'a lost reply and a long disconnection', 'felix', [...ON, 'Logout'], lostForLong],
  ['on', 'an unreadable reply', 'ethan', [...ON, 'Logout'], unreadable],
  ['off', 'none', 'noah', REVOKED],
  ['off', 'a cancelled biometric prompt', 'grace', REVOKED, { fault: () => (mockIsRefused = true) }],
  ['off', 'a refused revocation', 'oscar', REVOKED, refused('deviceApiKeysDeleteAll')],
  ['off', 'a revocation that never ends', 'mia', REVOKED, silent('deviceApiKeysDeleteAll')],
  ['off', 'a wrong code', 'henry', OFF, wrong],
  ['off', 'a refusal', 'henry', OFF.slice(0, 1), { ...refused('Disable2FA'), alerts: ['Refused'] }],
  ['off', 'a missing code', 'henry', [], { code: '' }],
  ['off', 'a lost reply', 'henry', REVOKED, lost],
])(
  'shows the outcome of turning two-factor codes %s (fault: %s)',
  async (turn, _, userName, steps, { fault, code, alerts = [] } = {}) => {
    const { exchange } = app;
    await enrol(userName);
    const codeToSend = code ?? exchange.control.code(userName);
    await act(() =>
      Promise.all([
        turn === 'on' ? enableTwoFactor(appStore, codeToSend, jest.fn()) : disableTwoFactor(appStore),
        turn === 'on' || enterCode(codeToSend),
        fault?.(),
      ]),
    );

    await waitFor(() => expect(appStore.authStore.isAuthorized).toBe(!steps.includes('Logout')));
    await waitFor(() => expect(app.getAlerts()).toEqual(alerts.map((text) => expect.stringMatching(text))));
    expect(sentRequests).toEqual(steps);
    expect(appStore.utilsStore.isLoaderVisible).toBe(false);
    const isRevoked = steps === REVOKED;
    expect(saved()).toEqual([isRevoked ? 'PASSWORD' : 'BIOMETRIC']);
    expect(keys()).toEqual(isRevoked && !mockIsRefused ? ['other'] : ['other', userName]);
  },
);

test('turns two-factor codes on even if the engine returns the secret key only once', async () => {
  await enrol('leo');
  const request = WebSocketManager.request.bind(WebSocketManager);
  jest.spyOn(WebSocketManager, 'request').mockImplementationOnce(async (...args) => {
    await request(...args);
    return {} as never;
  });
  const storeKey = jest.fn();
  await act(() => enableTwoFactor(appStore, app.exchange.control.code('leo'), storeKey));
  expect([sentRequests, storeKey.mock.calls, app.getAlerts()]).toEqual([[...ON, 'Logout'], [], []]);
});

test("says that the exchange can't be reached if the connection was lost before a two-factor code was sent", async () => {
  await enrol('emma');
  await act(() => enableTwoFactor(appStore, '000000', () => WebSocketManager.reset()));
  expect([sentRequests, app.getAlerts()]).toEqual([
    ['EnableGoogle2FA'],
    [expect.stringMatching('The exchange can’t be reached')],
  ]);
});

/**
 * Signs a user in and enables biometric sign-in, on a phone that already stores the biometric key of a different user.
 */
async function enrol(userName: string) {
  mockSecret = encode({ other: '{}' });
  await app.signIn(userName);
  await act(() => enrolBiometrics(appStore));
  expect(keys()).toEqual(['other', userName]);
  sentRequests = [];
}

test('disables biometric sign-in only if the user confirms the biometric prompt', async () => {
  await enrol('jade');
  mockIsRefused = true;
  await disableBiometrics(appStore);
  expect([sentRequests, saved(), isBiometricOn(appStore)]).toEqual([[], ['BIOMETRIC'], true]);

  mockIsRefused = false;
  await act(() => disableBiometrics(appStore));
  expect([sentRequests, saved(), keys()]).toEqual([
    ['deviceApiKeysDelete', 'Logout'],
    ['PASSWORD'],
    ['other'],
  ]);
});

test('keeps the next user signed in if the previous user answers a biometric prompt late', async () => {
  await enrol('jade');
  let confirm: () => void = jest.fn();
  mockAnswer = new Promise((resolve) => {
    confirm = resolve;
  });
  const first = disableBiometrics(appStore);
  act(() => app.signOut());
  await app.signIn('emma');
  sentRequests = [];
  confirm();
  await act(() => first);
  expect([appStore.authStore.isAuthorized, sentRequests, keys()]).toEqual([true, [], ['other']]);
  expect(appStore.authStore.users).toEqual([expect.objectContaining({ userName: 'jade', auth: 'PASSWORD' })]);
});

test('deletes saved biometric sign-ins only if the phone is known to have no biometrics', async () => {
  await enrol('jade');
  for (const types of [null, [FINGER]]) {
    mockTypes = types;
    await checkBiometry(appStore);
    expect(saved()).toEqual(['BIOMETRIC']);
  }
  mockTypes = [FACE];
  // The user has denied Face ID. They may allow it again in the phone's settings, so the app must keep saved sign-ins.
  mockIsFaceRefused = true;
  await checkBiometry(appStore);
  expect([saved(), keys(), isBiometricOn(appStore)]).toEqual([['BIOMETRIC'], ['other', 'jade'], false]);

  mockTypes = [];
  mockIsFaceRefused = false;
  await checkBiometry(appStore);
  expect([saved(), mockSecret, isBiometricOn(appStore)]).toEqual([[], null, false]);
  await waitFor(() => expect(sentRequests).toEqual(['deviceApiKeysDelete']));
});
