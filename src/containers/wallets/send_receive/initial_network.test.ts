/*
 * Checks which network a deposit or withdrawal starts on if the requested one is available,
 * suspended, disabled, of another type or unknown. Both functions run on the same product in each
 * row, so the table shows where their fallbacks differ.
 */
import type { ProductConfig } from '@/config/web_config';
import { getDepositNetwork, getInitialWithdrawal } from './initial_network';

const [OPEN, SUSPENDED, DISABLED, BANK, GONE] = [1, 2, 3, 4, 9];
const TAGGED = 5;
/**
 * The order matters: the suspended network precedes the open one, so a withdrawal without a match
 * falls back to 2, while a deposit skips 2 and gets 1.
 */
const networks = [
  { accountProviderId: DISABLED, disabled: true, type: 'TO_EXTERNAL_WALLET' },
  { accountProviderId: BANK, type: 'FIAT_WITHDRAW' },
  { accountProviderId: SUSPENDED, suspended: true, type: 'TO_EXTERNAL_WALLET', templateForm: 'ADDRESS_ONLY' },
  { accountProviderId: OPEN, type: 'TO_EXTERNAL_WALLET', templateForm: 'ADDRESS_ONLY' },
  { accountProviderId: TAGGED, type: 'TO_EXTERNAL_WALLET', templateForm: 'ADDRESS_AND_MEMO' },
];
const product = {
  depositConfigs: networks.filter(({ type }) => type !== 'FIAT_WITHDRAW'),
  withdrawConfigs: networks,
};

test.each([
  // Columns: requested network, network for deposits, network for withdrawals, address, tag
  [undefined, OPEN, SUSPENDED, '', ''],
  [OPEN, OPEN, OPEN, '0xab', ''],
  [TAGGED, TAGGED, TAGGED, '0xab', '7'],
  [SUSPENDED, SUSPENDED, SUSPENDED, '0xab', ''],
  [DISABLED, OPEN, SUSPENDED, '', ''],
  [BANK, OPEN, SUSPENDED, '', ''],
  [GONE, OPEN, SUSPENDED, '', ''],
])(
  'chooses available networks for deposits and withdrawals if network %p is requested',
  (providerId, receives, sends, address, tag) => {
    const config = product as unknown as ProductConfig;
    // The spaces check that the address is trimmed. Tag '7' is kept only for the network whose
    // template has a memo.
    const params = { providerId, defaultAddress: ' 0xab ', defaultTag: '7' };
    expect(getDepositNetwork(config, params)?.accountProviderId).toBe(receives);
    const { network, form } = getInitialWithdrawal(config, params);
    expect([network?.accountProviderId, form.address, form.tag]).toEqual([sends, address, tag]);
  },
);
