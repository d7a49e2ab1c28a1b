import { Alert } from 'react-native';
import type { AppStore } from '@/stores/app_store';
import type { WalletCardData } from './get_wallets';
import { openWallet } from './open_wallet';

const alertSpy = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const navigate = jest.fn();
beforeEach(() => jest.clearAllMocks());

const open = (wallet: Partial<WalletCardData>, maySend = true, is2FARequired = true) =>
  openWallet(
    { authStore: { is2FARequired }, userStore: { validateScope: () => maySend } } as unknown as AppStore,
    { navigate },
    { symbol: 'MAPL', amount: '0.3', hold: '0.1', isPrivate: true, ...wallet } as WalletCardData,
  );

test('opens the send screen for a product without a wallet page', () => {
  open({});
  // Of the balance of 0.3, an amount of 0.1 is on hold and can't be sent.
  expect(navigate).toHaveBeenCalledWith('SendReceive', { active: 'MAPL', activeTabIndex: 1, balance: 0.2 });
});

test.each([
  ['permission to withdraw', false, true, 'Withdraw is currently unavailable'],
  ['two-factor codes', true, false, 'In order to withdraw your funds you will need to enable 2FA'],
])("doesn't open the send screen without %s", (_, maySend, is2FARequired, reason) => {
  open({}, maySend, is2FARequired);
  expect(alertSpy).toHaveBeenCalledTimes(1);
  expect(alertSpy.mock.lastCall?.[1]).toContain(reason);
  expect(navigate).not.toHaveBeenCalled();
});

test('opens a wallet page without requiring permission to withdraw or two-factor codes', () => {
  open({ isPrivate: false }, false, false);
  expect(navigate).toHaveBeenCalledWith('WalletCurrency', expect.anything());
});
