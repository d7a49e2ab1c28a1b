/*
 * Checks the network that receiving and sending start on, and whether the address and tag from the
 * route parameters are kept or dropped.
 */
import type { ProductConfig } from '@/config/web_config';
import { openReceiving, openSending } from './opening';

const [OPEN, SUSPENDED, DISABLED, BANK, GONE] = [1, 2, 3, 4, 9];
const TAGGED = 5;
const networks = [
  { accountProviderId: DISABLED, disabled: true, type: 'TO_EXTERNAL_WALLET' },
  { accountProviderId: BANK, type: 'FIAT_WITHDRAW' },
  { accountProviderId: SUSPENDED, suspended: true, type: 'TO_EXTERNAL_WALLET', templateForm: 'ADDRESS_ONLY' },
  { accountProviderId: OPEN, type: 'TO_EXTERNAL_WALLET', templateForm: 'ADDRESS_ONLY' },
  { accountProviderId: TAGGED, type: 'TO_EXTERNAL_WALLET', templateForm: 'ADDRESS_AND_MEMO' },
];
/**
 * Withdrawals keep the bank entry in their list, so the row for `BANK` passes only if
 * `getNetworks` leaves it out.
 */
const product = {
  depositConfigs: networks.filter(({ type }) => type !== 'FIAT_WITHDRAW'),
  withdrawConfigs: networks,
};

test.each([
  // asked for, receives over, sends over, with the address and tag
  [undefined, OPEN, SUSPENDED, '', ''],
  [OPEN, OPEN, OPEN, '0xab', ''],
  [TAGGED, TAGGED, TAGGED, '0xab', '7'],
  [SUSPENDED, SUSPENDED, SUSPENDED, '0xab', ''],
  [DISABLED, OPEN, SUSPENDED, '', ''],
  [BANK, OPEN, SUSPENDED, '', ''],
  [GONE, OPEN, SUSPENDED, '', ''],
])('opened for network %p', (providerId, receives, sends, address, tag) => {
  const config = product as unknown as ProductConfig;
  // For network 5, ' 0xab ' becomes '0xab' and tag '7' is kept. For network 9, which isn't in the
  // list, both come back empty, since they belong to the network that was asked for.
  const params = { providerId, defaultAddress: ' 0xab ', defaultTag: '7' };
  expect(openReceiving(config, params)?.accountProviderId).toBe(receives);
  const { network, form } = openSending(config, params);
  expect([network?.accountProviderId, form.address, form.tag]).toEqual([sends, address, tag]);
});
