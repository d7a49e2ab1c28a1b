import { Alert } from 'react-native';
import type { DepositProviderConfig, WithdrawProviderConfig } from '@/config/web_config';
import { pressAlertButton } from '../../../test/press_alert';
import { Funds, openFunds, resolveNetwork } from './moving_funds';

const { Receive, Send } = Funds;
const alertSpy = jest.spyOn(Alert, 'alert').mockImplementation(() => {});

const network = (accountProviderId: number, more: object = {}) =>
  ({ accountProviderId, type: 'TO_EXTERNAL_WALLET', ...more }) as WithdrawProviderConfig;
const bank = network(9, { type: 'FIAT_WITHDRAW' });

test.each([
  ['no permission', [network(1)], false, 'denied', 'denied'],
  ['no network', [], true, 'denied', 'denied'],
  ['only a disabled network', [network(1, { disabled: true })], true, 'denied', 'denied'],
  ['one network', [network(1)], true, 1, 1],
  ['one disabled and one enabled network', [network(1, { disabled: true }), network(2)], true, 2, 2],
  ['two networks', [network(1), network(2)], true, 'choose', 'choose'],
  [
    'two networks, one of them suspended',
    [network(1), network(2, { suspended: true })],
    true,
    'choose',
    'choose',
  ],
  ['one network to a bank and one to a wallet', [bank, network(1)], true, 'choose', 1],
])(
  'selects the network automatically only if there is exactly one: %s',
  (_, configs, isAllowed, receiving, sending) => {
    const product = {
      depositConfigs: configs as unknown as DepositProviderConfig[],
      withdrawConfigs: configs,
    };
    expect(resolveNetwork(product, Receive, isAllowed)).toBe(receiving);
    expect(resolveNetwork(product, Send, isAllowed)).toBe(sending);
  },
);

test('offers no network for a product without configured networks', () => {
  expect(resolveNetwork({}, Receive, true)).toBe('denied');
});

test.each([
  [
    'receiving',
    Receive,
    'In order to deposit your funds you will need to enable 2FA to protect your account.',
  ],
  ['sending', Send, 'In order to withdraw your funds you will need to enable 2FA to protect your account.'],
])('requires two-factor codes for %s a crypto-asset', (_, direction, reason) => {
  const navigate = jest.fn();
  const asset = { symbol: 'ETH', balance: 1.5, providerId: 20 };
  openFunds({ is2FARequired: true }, { navigate }, direction, asset);
  const params = { active: 'ETH', activeTabIndex: direction, balance: 1.5, providerId: 20 };
  expect(navigate.mock.calls).toEqual([['SendReceive', params]]);

  openFunds({ is2FARequired: false }, { navigate }, direction, asset);
  const [title, text, buttons] = alertSpy.mock.lastCall ?? [];
  expect([title, text]).toEqual(['', reason]);
  pressAlertButton(buttons?.[1]);
  expect(navigate.mock.lastCall).toEqual(['Settings']);
});
