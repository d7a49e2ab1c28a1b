import type { ProductConfig } from '@/config/web_config';
import { openReceiving, openSending } from './opening';

const [OPEN, SUSPENDED, DISABLED, BANK, GONE] = [1, 2, 3, 4, 9];
const networks = [
  { accountProviderId: DISABLED, disabled: true, type: 'TO_EXTERNAL_WALLET' },
  { accountProviderId: BANK, type: 'FIAT_WITHDRAW' },
  { accountProviderId: SUSPENDED, suspended: true, type: 'TO_EXTERNAL_WALLET' },
  { accountProviderId: OPEN, type: 'TO_EXTERNAL_WALLET' },
];
const product = {
  depositConfigs: networks.filter(({ type }) => type !== 'FIAT_WITHDRAW'),
  withdrawConfigs: networks,
};

test.each([
  // asked for, receives over, sends over, keeps the address
  [undefined, OPEN, SUSPENDED, false],
  [OPEN, OPEN, OPEN, true],
  [SUSPENDED, SUSPENDED, SUSPENDED, true],
  [DISABLED, OPEN, SUSPENDED, false],
  [BANK, OPEN, SUSPENDED, false],
  [GONE, OPEN, SUSPENDED, false],
])('opened for network %p', (providerId, receives, sends, isKept) => {
  const config = product as unknown as ProductConfig;
  const params = { providerId, defaultAddress: ' 0xab ', defaultTag: '7' };
  expect(openReceiving(config, params)?.accountProviderId).toBe(receives);
  const { network, form } = openSending(config, params);
  expect([network?.accountProviderId, form.address, form.tag]).toEqual([
    sends,
    ...(isKept ? ['0xab', '7'] : ['', '']),
  ]);
});
