import { Alert } from 'react-native';
import type { DepositProviderConfig, WithdrawProviderConfig } from '@/config/web_config';
import { Funds, networkGate, openFunds } from './moving_funds';

const { Receive, Send } = Funds;
const told = jest.spyOn(Alert, 'alert').mockImplementation(() => {});

const network = (accountProviderId: number, more: object = {}) =>
  ({ accountProviderId, type: 'TO_EXTERNAL_WALLET', ...more }) as WithdrawProviderConfig;
const bank = network(9, { type: 'FIAT_WITHDRAW' });

test.each([
  ['who may not', [network(1)], false, 'denied', 'denied'],
  ['no network', [], true, 'denied', 'denied'],
  ['only a disabled network', [network(1, { disabled: true })], true, 'denied', 'denied'],
  ['one network', [network(1)], true, 1, 1],
  ['one that is not disabled', [network(1, { disabled: true }), network(2)], true, 2, 2],
  ['two networks', [network(1), network(2)], true, 'choose', 'choose'],
  ['one of them suspended', [network(1), network(2, { suspended: true })], true, 'choose', 'choose'],
  ['one that leads to a bank', [bank, network(1)], true, 'choose', 1],
])('a press with %s', (_, configs, isAllowed, receiving, sending) => {
  const product = { depositConfigs: configs as unknown as DepositProviderConfig[], withdrawConfigs: configs };
  expect(networkGate(product, Receive, isAllowed)).toBe(receiving);
  expect(networkGate(product, Send, isAllowed)).toBe(sending);
});

test('a product without any list of networks has none', () => {
  expect(networkGate({}, Receive, true)).toBe('denied');
});

test.each([
  [Receive, 'In order to deposit your funds you will need to enable 2FA to protect your account.'],
  [Send, 'In order to withdraw your funds you will need to enable 2FA to protect your account.'],
])('both ways need two-factor codes: %p', (way, reason) => {
  const navigate = jest.fn();
  const asset = { symbol: 'ETH', balance: 1.5, providerId: 20 };
  openFunds({ is2FARequired: true }, { navigate }, way, asset);
  const params = { active: 'ETH', activeTabIndex: way, balance: 1.5, providerId: 20 };
  expect(navigate.mock.calls).toEqual([['SendReceive', params]]);

  openFunds({ is2FARequired: false }, { navigate }, way, asset);
  const [title, text, buttons] = told.mock.lastCall ?? [];
  expect([title, text]).toEqual(['', reason]);
  buttons?.[1]?.onPress?.();
  expect(navigate.mock.lastCall).toEqual(['Settings']);
});
