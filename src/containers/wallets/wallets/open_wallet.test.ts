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

test('for a product that is not offered to the public, opens the send screen with the balance that is not on hold', () => {
  open({});
  expect(navigate).toHaveBeenCalledWith('SendReceive', { active: 'MAPL', activeTabIndex: 1, balance: 0.2 });
});

test.each([
  ['may not withdraw', false, true, 'Withdraw is currently unavailable'],
  [
    'has not set up two-factor codes',
    true,
    false,
    'In order to withdraw your funds you will need to enable 2FA',
  ],
])(
  'if the user %s, shows the reason instead of the send screen for a product that is not offered to the public',
  (_, maySend, is2FARequired, reason) => {
    open({}, maySend, is2FARequired);
    expect(alertSpy).toHaveBeenCalledTimes(1);
    expect(alertSpy.mock.lastCall?.[1]).toContain(reason);
    expect(navigate).not.toHaveBeenCalled();
  },
);

test('opens the wallet of a public product even if the user may not withdraw', () => {
  open({ isPrivate: false }, false, false);
  expect(navigate).toHaveBeenCalledWith('WalletCurrency', expect.anything());
});
