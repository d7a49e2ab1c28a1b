import NetInfo from '@react-native-community/netinfo';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { EnginePosition } from '@/services/trading/engine_position';
import { appStore } from '@/stores';
import { AccountVerificationLevel } from '@/stores/scopes';
import { openScreen } from '../../../../test/open_screen';
import { pause } from '../../../../test/pause';
import { SendReceive } from './send_receive';

const app = openScreen({ as: 'ava' });

const ADDRESS = '0x52908400098527886E0F7030069857D2E4169EE7';
const [ETHEREUM, SOLANA, POLYGON, TRON] = [130, 131, 132, 133];

const open = (params: object) => app.show(<SendReceive />, { active: 'USDC', ...params });
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const amount = () => screen.getByLabelText('Amount in USDC').props.value;
const canConfirm = () => !screen.getByRole('button', { name: 'Confirm' }).props.accessibilityState?.disabled;
/** Chooses a network, and waits until the list of networks has closed. */
const choose = async (network: RegExp) => {
  press(/^network/i);
  press(network);
  await waitFor(() => expect(screen.queryByRole('dialog')).not.toBeOnTheScreen());
};

beforeAll(async () => {
  const { userStore } = appStore;
  userStore.setVerificationLevel(AccountVerificationLevel.Verified);
  await userStore.loadPositions(userStore.accountId);
});

test('when the user presses "50%", subtracts the withdrawal fee from the balance, and fills in half of the rest', async () => {
  open({ providerId: POLYGON });
  press('50%');
  await waitFor(() => expect(amount()).toBe('748.5'));
});

test('deselects "100%" when the user types an amount or changes the network', async () => {
  open({ providerId: POLYGON });
  const held = app.exchange.control.hold('GetWithdrawFee');
  press('100%');
  type('Amount in USDC', '7');
  (await act(() => held))();
  await pause(50);
  expect(amount()).toBe('7');
  await choose(/^Polygon/); // choosing the current network again keeps the amount
  expect(amount()).toBe('7');
  press('100%');
  await choose(/^Ethereum/);
  expect(amount()).toBe('');
});

test('disables the Confirm button while a percentage of the balance is being calculated', async () => {
  open({ providerId: ETHEREUM, defaultAddress: ADDRESS });
  type('Amount in USDC', '1');
  await waitFor(() => expect(canConfirm()).toBe(true));
  app.exchange.control.delay('GetWithdrawFee', 300);
  press('50%');
  expect(canConfirm()).toBe(false);
  await waitFor(() => expect(amount()).toBe('746'));
  await waitFor(() => expect(canConfirm()).toBe(true));
});

test('shows an error immediately if the user chooses a percentage of the balance while the phone is offline', async () => {
  open({ providerId: ETHEREUM });
  type('Amount in USDC', '7');
  jest.mocked(NetInfo.fetch).mockResolvedValueOnce({ isConnected: false } as never);
  press('100%');
  await waitFor(() => expect(app.alert.mock.lastCall?.[1]).toMatch('The exchange can’t be reached'));
  expect(amount()).toBe('7');
});

test('shows an error and keeps the typed amount if the user chooses a percentage without a connection to the engine', async () => {
  const { unmount } = open({ providerId: ETHEREUM });
  type('Amount in USDC', '7');
  act(() => app.exchange.control.dropSockets());
  await waitFor(() => expect(appStore.authStore.isSocketSessionConnected).toBe(false));
  press('100%');
  await waitFor(() => expect(app.alert.mock.lastCall?.[1]).toMatch('The exchange can’t be reached'));
  await screen.findByText('No connection', {}, { timeout: 10_000 });
  expect(amount()).toBe('7');
  unmount();
  open({ providerId: ETHEREUM, activeTabIndex: 0 });
  await screen.findByText('No connection', {}, { timeout: 10_000 });
  expect(screen.queryByLabelText('Please wait')).toBeNull();
  await app.connect();
  await screen.findByText(/^0x/);
});

test('explains that funds are insufficient for the amount or for the fee', async () => {
  const words = 'You do not have enough funds';
  const { accountPositions, updatePositionByProductId } = appStore.userStore;
  const held = accountPositions.find(({ ProductSymbol }) => ProductSymbol === 'USDC') as EnginePosition;
  open({ providerId: ETHEREUM });
  type('Amount in USDC', '1501');
  screen.getByText(words);

  act(() => updatePositionByProductId({ ...held, Amount: 3 }));
  type('Amount in USDC', '');
  expect(screen.queryByText(words)).toBeNull();
  press('100%');
  await waitFor(() => expect(amount()).toBe('0'));
  screen.getByText(words);
  act(() => updatePositionByProductId(held));
});

test('disables the Confirm button until the fee for the typed amount has loaded or the fee request has failed', async () => {
  open({ providerId: ETHEREUM, defaultAddress: ADDRESS });
  app.exchange.control.delay('GetWithdrawFee', 100);
  type('Amount in USDC', '1497'); // the balance of 1500 USDC doesn't cover 1497 USDC plus the fee of 4 USDC
  expect(canConfirm()).toBe(false);
  await waitFor(() => expect(screen.getByText('4 USDC')).toBeTruthy());
  expect(canConfirm()).toBe(false);
  type('Amount in USDC', '1496');
  await waitFor(() => expect(canConfirm()).toBe(true));

  app.exchange.control.refuse('GetWithdrawFee');
  type('Amount in USDC', '1497');
  await waitFor(() => expect(canConfirm()).toBe(true));
});

test('hides the previous deposit address and ignores late replies when the user changes the network', async () => {
  open({ activeTabIndex: 0, providerId: ETHEREUM });
  const address = await waitFor(() => screen.getByText(/^0x/).props.children);
  const held = app.exchange.control.hold('GetDepositInfo');
  await choose(/^Polygon/);
  expect(screen.queryByText(/^0x/)).toBeNull();
  await choose(/^Ethereum/);
  await waitFor(() => expect(screen.getByText(/^0x/).props.children).toBe(address));
  (await act(() => held))();
  await pause(50);
  expect(screen.getByText(/^0x/).props.children).toBe(address);
});

test('shows no address for a network that is suspended or unavailable', async () => {
  const { unmount } = open({ activeTabIndex: 0, providerId: SOLANA });
  await pause(50);
  screen.getByText('Network suspended');
  expect(screen.queryByLabelText('Copy')).toBeNull();
  unmount();
  open({ providerId: TRON, defaultAddress: ADDRESS });
  await pause(50);
  expect(screen.getByLabelText('USDC Wallet Address...').props.value).toBe('');
});

test('allows a withdrawal only with the permission to withdraw, two-factor codes and an accepted risk disclosure', async () => {
  const { authStore, userStore } = appStore;
  open({ providerId: ETHEREUM, defaultAddress: ADDRESS });
  type('Amount in USDC', '1');
  await waitFor(() => expect(canConfirm()).toBe(true));
  press('Confirm');
  const risk = { policies: ['WITHDRAWAL_CRYPTO_RISK_DISCLOSURE'], action: expect.any(Function) };
  expect(app.navigation.navigate.mock.calls).toEqual([['PolicyDisclaimer', risk]]);

  act(() => authStore.setIs2FARequired(false));
  press('Confirm');
  act(() => userStore.setVerificationLevel(AccountVerificationLevel.NotVerified));
  press('Confirm');
  expect(app.getAlerts()).toEqual([
    'In order to withdraw your funds you will need to enable 2FA to protect your account.',
    'Withdraw is currently unavailable',
  ]);
  expect(app.navigation.navigate).toHaveBeenCalledTimes(1);
});

test('shows no error if the user signs out while a new deposit address is being requested', async () => {
  open({ active: 'BTC', activeTabIndex: 0 });
  const button = await screen.findByRole('button', { name: 'New address' });
  app.exchange.control.silence('GetDepositInfo');
  fireEvent.press(button);
  await waitFor(() => expect(appStore.utilsStore.isLoaderVisible).toBe(true));
  act(() => app.signOut());
  await pause(50);
  expect(app.alert).not.toHaveBeenCalled();
});
