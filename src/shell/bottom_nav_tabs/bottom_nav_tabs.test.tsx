import { act, fireEvent, render, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { Alert } from 'react-native';
import type { UserProfile } from '@/api/records/user';
import type { ProductConfig } from '@/config/web_config';
import { secureStore } from '@/platform/secure_store';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import type { SavedUser } from '@/stores/auth_store';
import { StoresProvider } from '@/stores/context';
import { AccountVerificationLevel } from '@/stores/scopes';
import { BottomNavTabs } from './bottom_nav_tabs';

const CARDS = ['Trade', 'Deposit', 'Send', 'Invite', 'Recurring Purchase'];
const routes = ['Markets', 'Wallets', 'Staking', 'Settings'].map((name) => ({ name }));
const navigate = jest.fn();
const alert = jest.spyOn(Alert, 'alert');

const createUser = (more: object = {}) =>
  ({
    userId: 7,
    verificationTicket: { status: 'VERIFIED' },
    permissions: ['TRANSFER_FUNDS', 'RECURRING_PURCHASES_CREATE'],
    ...more,
  }) as UserProfile;

const { authStore, userStore, utilsStore } = appStore;

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  authStore.setIsAuthorized(true);
  authStore.setIs2FARequired(false);
  userStore.setUserData(createUser());
  userStore.setVerificationLevel(AccountVerificationLevel.Verified);
});
afterEach(() => jest.useRealTimers());

const draw = () =>
  render(
    <StoresProvider appStore={appStore}>
      <BottomNavTabs state={{ index: 0, routes }} navigation={{ navigate }} />
    </StoresProvider>,
  );

async function choose(card: string) {
  fireEvent.press(screen.getByLabelText('Menu'));
  await wait(1000);
  fireEvent.press(screen.getByLabelText(card));
  await wait(1000);
}

const yearAgo = dayjs().subtract(1, 'year');

test.each([
  [{ verificationTicket: { status: 'PENDING' } }, false],
  [{ verificationTicket: undefined }, false],
  [{ verificationTicket: { status: 'VERIFIED', potentiallyVulnerable: true } }, false],
  [{ userInfoCheckedAt: yearAgo.subtract(1, 'day').toISOString() }, false],
  [{ userInfoCheckedAt: yearAgo.add(1, 'day').toISOString() }, true],
  [{ appropriatenessQuestionnaireStatus: 'FAILED' }, false],
  [{ appropriatenessQuestionnaireStatus: 'ADMIN_REVIEW' }, true],
  [{ unacknowledgedPolicies: ['PRIVACY_POLICY'] }, false],
  [{ unacknowledgedPolicies: ['WITHDRAWAL_CRYPTO_RISK_DISCLOSURE'] }, true],
])('a person with %j has the tabs: %s', (fields, hasTabs) => {
  draw();
  act(() => userStore.setUserData(createUser(fields)));
  expect(screen.queryAllByRole('tab')).toHaveLength(hasTabs ? 4 : 0);
});

test.each([
  [AccountVerificationLevel.Verified, undefined, CARDS],
  [AccountVerificationLevel.Verified, { permissions: [] }, ['Trade', 'Deposit', 'Invite']],
  [AccountVerificationLevel.LiquidationOnly, undefined, ['Trade', 'Invite']],
])('at level %s with %j the menu offers %j', async (level, fields, cards) => {
  userStore.setVerificationLevel(level);
  userStore.setUserData(createUser(fields));
  draw();
  fireEvent.press(screen.getByLabelText('Menu'));
  await wait(1000);
  expect(CARDS.filter((card) => screen.queryByLabelText(card))).toEqual(cards);
});

describe('money moves only with two-factor codes', () => {
  const bitcoin = {
    symbol: 'BTC',
    fullName: 'Bitcoin',
    type: 'CryptoCurrency',
    depositConfigs: [{ accountProviderId: 3, network: 'Lightning' }],
  } as ProductConfig;

  async function receiveBitcoin() {
    await choose('Deposit');
    act(() => utilsStore.closeProductChooser(bitcoin));
    await wait(1000);
    fireEvent.press(screen.getByText('Lightning'));
    await wait(1000);
  }

  test.each([
    ['a gift', () => choose('Send'), 'SendGift', []],
    ['a deposit', receiveBitcoin, 'SendReceive', [{ active: 'BTC', activeTabIndex: 0, providerId: 3 }]],
  ])('%s', async (_, start, route, params) => {
    draw();
    await start();
    expect(navigate).not.toHaveBeenCalled();
    act(() => alert.mock.lastCall?.[2]?.[1]?.onPress?.());
    expect(navigate.mock.calls).toEqual([['Settings']]);

    act(() => authStore.setIs2FARequired(true));
    await start();
    expect(navigate).toHaveBeenLastCalledWith(route, ...params);
    expect(alert).toHaveBeenCalledTimes(1);
  });
});

describe('biometric sign-in', () => {
  const socket = {
    readyState: 1,
    granted: [] as string[],
    onmessage: (_frame: { data: string }) => {},
    close: () => {},
    send(text: string) {
      const { i, n } = JSON.parse(text);
      const reply = JSON.stringify({ m: 1, i, n, o: JSON.stringify(socket.granted) });
      setTimeout(() => socket.onmessage({ data: reply }));
    },
  };
  const gatewayOfPhone = globalThis.WebSocket;
  beforeAll(() => {
    globalThis.WebSocket = jest.fn(() => socket) as never;
    WebSocketManager.initConnection();
  });
  afterAll(() => {
    WebSocketManager.reset();
    globalThis.WebSocket = gatewayOfPhone;
  });

  const removeKeys = jest.spyOn(secureStore, 'remove').mockResolvedValue();
  const noah: SavedUser = { userName: 'noah', auth: 'PASSWORD', userId: 8 };
  const saved = ['Trading', 'Deposit'];

  test.each([
    ['stays with the same permissions in another order', 7, saved, ['Deposit', 'Trading'], true],
    ['stays without any', 7, undefined, [], true],
    ['stays when it is another person’s', 9, saved, [], true],
    ['ends for everyone on the phone with one permission more', 7, saved, [...saved, 'Withdraw'], false],
    ['ends with another permission', 7, saved, ['Trading', 'Withdraw'], false],
  ])('%s', async (_, userId, permissions, granted, stays) => {
    const users: SavedUser[] = [noah, { userName: 'olivia', auth: 'BIOMETRIC', userId, permissions }];
    socket.granted = granted;
    authStore.setUsers(users);
    authStore.setBiometryType('FaceID');
    draw();
    await wait(100);
    expect(authStore.users).toEqual(stays ? users : []);
    expect(authStore.biometryType).toBe(stays ? 'FaceID' : null);
    expect(removeKeys).toHaveBeenCalledTimes(stays ? 0 : 1);
  });
});
