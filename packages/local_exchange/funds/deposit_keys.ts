import { createHash } from 'node:crypto';
import { getRecords } from '../records';
import type { World } from '../types';
import type { DepositConfig } from '../web_config';

const BASE_58 = '123456789ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz';
const BASE_32 = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567';
const BECH_32 = 'qpzry9x8gf2tvdw0s3jn54khce6mua7l';
const HEX = '0123456789abcdef';
const DIGITS = '123456789';

type Shape = readonly [start: string, signs: string, count: number];

const LEGACY: Shape = ['1', BASE_58, 33];
const SEGWIT: Shape = ['bc1q', BECH_32, 38];
const OTHERS: Shape = ['', BASE_58, 44];

/** Format of each network's deposit addresses. Generated addresses look real, but have no valid checksum. */
const SHAPES: Record<string, Shape> = {
  Bitcoin: LEGACY,
  Ethereum: ['0x', HEX, 40],
  Polygon: ['0x', HEX, 40],
  'Avalanche C-Chain': ['0x', HEX, 40],
  'XRP Ledger': ['r', BASE_58, 33],
  Stellar: ['G', BASE_32, 55],
  'Cosmos Hub': ['cosmos1', BECH_32, 38],
  Hedera: ['0.0.', DIGITS, 7],
  Cardano: ['addr1', BECH_32, 98],
};

/** Generates a random-looking address. The same owner always gets the same address, even after a restart. */
function generateAddress([start, signs, count]: Shape, owner: string): string {
  const bytes = [0, 1, 2, 3].flatMap((part) => [...createHash('sha256').update(`${owner} ${part}`).digest()]);
  return start + Array.from({ length: count }, (_, i) => signs[(bytes[i] ?? 0) % signs.length]).join('');
}

function generateKey({ network, templateForm, depositKeyPattern }: DepositConfig, owner: string): string {
  const shape = SHAPES[network] ?? OTHERS;
  // On networks with tags or memos, all customers share one deposit address. The tag or memo identifies the customer
  // who receives a deposit.
  if (templateForm === 'ADDRESS_AND_DESTINATION_TAG')
    return `${generateAddress(shape, network)}?dt=${generateAddress(['', DIGITS, 9], owner)}`;
  if (templateForm === 'ADDRESS_AND_MEMO')
    return `${generateAddress(shape, network)}?memoId=${generateAddress(['', DIGITS, 9], owner)}`;
  const address = generateAddress(shape, owner);
  return depositKeyPattern.includes('SEGWIT') ? `${address}:${generateAddress(SEGWIT, owner)}` : address;
}

/**
 * Returns an account's deposit addresses on a network, newest last. Some accounts also have addresses in an outdated
 * format.
 */
export function getDepositKeys(
  world: World,
  accountId: number,
  network: DepositConfig,
  shouldCreate = false,
) {
  const all = getRecords(world, 'deposit keys', () => new Map<string, string[]>());
  const place = `${accountId}/${network.accountProviderId}`;
  const add = (keys: string[]) => keys.push(generateKey(network, `${place}/${keys.length}`));
  let keys = all.get(place);
  if (!keys) {
    keys = [];
    // An account's first Bitcoin key is in an outdated format, which contains no SegWit address.
    if (network.network === 'Bitcoin') keys.push(generateAddress(LEGACY, place));
    if (network.network === 'Solana') keys.push('{"IsSuccessful":true}', generateAddress(OTHERS, place));
    add(keys);
    all.set(place, keys);
  }
  if (shouldCreate) add(keys);
  return keys;
}
