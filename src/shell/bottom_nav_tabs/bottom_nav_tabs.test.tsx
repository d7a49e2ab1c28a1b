import { act, fireEvent, render, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { Alert } from 'react-native';
import type { UserProfile } from '@/api/records/user';
import type { ProductConfig } from '@/config/web_config';
import { appStore } from '@/stores';
import { StoresProvider } from '@/stores/context';
import { AccountVerificationLevel } from '@/stores/scopes';
import { pressAlertButton } from '../../../test/press_alert';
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
      <BottomNavTabs state={{ index: 0, routes }} navigation={{ navigate, jumpTo: navigate }} />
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
  ['hides', { verificationTicket: { status: 'PENDING' } }],
  ['hides', { verificationTicket: undefined }],
  ['hides', { verificationTicket: { status: 'VERIFIED', potentiallyVulnerable: true } }],
  ['hides', { userInfoCheckedAt: yearAgo.subtract(1, 'day').toISOString() }],
  ['shows', { userInfoCheckedAt: yearAgo.add(1, 'day').toISOString() }],
  ['hides', { appropriatenessQuestionnaireStatus: 'FAILED' }],
  ['shows', { appropriatenessQuestionnaireStatus: 'ADMIN_REVIEW' }],
  ['hides', { unacknowledgedPolicies: ['PRIVACY_POLICY'] }],
  ['shows', { unacknowledgedPolicies: ['WITHDRAWAL_CRYPTO_RISK_DISCLOSURE'] }],
])('%s the tab bar for a user with the data %j', (result, fields) => {
  draw();
  act(() => userStore.setUserData(createUser(fields)));
  expect(screen.queryAllByRole('tab')).toHaveLength(result === 'shows' ? 4 : 0);
});

test.each([
  [AccountVerificationLevel.Verified, undefined, CARDS],
  [AccountVerificationLevel.Verified, { permissions: [] }, ['Trade', 'Deposit', 'Invite']],
  [AccountVerificationLevel.LiquidationOnly, undefined, ['Trade', 'Invite']],
])('a user with verification level %s and data %j sees the cards %j', async (level, fields, cards) => {
  userStore.setVerificationLevel(level);
  userStore.setUserData(createUser(fields));
  draw();
  fireEvent.press(screen.getByLabelText('Menu'));
  await wait(1000);
  expect(CARDS.filter((card) => screen.queryByLabelText(card))).toEqual(cards);
});

describe('users must enable two-factor authentication before they can deposit or send money', () => {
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
    ['sending a gift', () => choose('Send'), 'SendGift', []],
    [
      'depositing bitcoin',
      receiveBitcoin,
      'SendReceive',
      [{ active: 'BTC', activeTabIndex: 0, providerId: 3 }],
    ],
  ])('%s', async (_, start, route, params) => {
    draw();
    await start();
    expect(navigate).not.toHaveBeenCalled();
    act(() => pressAlertButton(alert.mock.lastCall?.[2]?.[1]));
    expect(navigate.mock.calls).toEqual([['Settings']]);

    act(() => authStore.setIs2FARequired(true));
    await start();
    expect(navigate).toHaveBeenLastCalledWith(route, ...params);
    expect(alert).toHaveBeenCalledTimes(1);
  });
});
