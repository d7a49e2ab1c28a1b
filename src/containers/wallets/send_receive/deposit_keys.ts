import { i18n } from '@/translations';

/** Where an asset can be sent to reach the account. */
export type DepositKeys = {
  /** The latest first; on networks with two formats each holds an address of either. */
  keys: string[];
  /** Goes with the address, which is everybody's then. */
  tag?: string;
  memo?: string;
};

const TAG = '?dt=';
const MEMO = '?memoId=';

/** Among the addresses the engine may list how it came by them. */
const isKey = (entry: unknown): entry is string =>
  typeof entry === 'string' && !!entry.trim() && !/IsSuccessful|[{}]/i.test(entry);

/** Of the engine's reply. Rejects as a refusal does when it names no address. */
export function parseDepositKeys({
  result,
  DepositInfo = '',
}: {
  result?: boolean;
  DepositInfo?: string;
}): DepositKeys {
  const keys = result ? listOf(DepositInfo).filter(isKey) : [];
  const [first] = keys;
  if (!first) throw { msg: i18n.t('wallet:send_receive.generate_key_error') };
  const [address = '', tag] = first.split(TAG);
  if (tag !== undefined) return { keys: [address], tag };
  const [place = '', memo] = first.split(MEMO);
  return memo === undefined ? { keys: keys.reverse() } : { keys: [place], memo };
}

function listOf(text: string): unknown[] {
  try {
    const list: unknown = JSON.parse(text);
    return Array.isArray(list) ? list : [];
  } catch {
    return [];
  }
}
