import { i18n } from '@/translations';

/** Addresses for deposits of an asset into the account. */
export type DepositKeys = {
  /**
   * Deposit addresses, latest first. On networks with two address formats, each entry contains an address in both
   * formats.
   */
  keys: string[];
  /**
   * Destination tag, which identifies the customer's account if all customers share one address. The sender must add
   * this tag to the transfer.
   */
  tag?: string;
  memo?: string;
};

const TAG = '?dt=';
const MEMO = '?memoId=';

/** Returns true for a deposit address. The engine's list of deposit addresses can also contain status records. */
const isKey = (entry: unknown): entry is string =>
  typeof entry === 'string' && !!entry.trim() && !/IsSuccessful|[{}]/i.test(entry);

/**
 * Parses the engine's reply to a request for deposit addresses. If the reply contains no address, throws the same kind
 * of error as a refused request.
 */
export function parseDepositKeys({
  result,
  DepositInfo = '',
}: {
  result?: boolean;
  DepositInfo?: string;
}): DepositKeys {
  const keys = result ? parseArray(DepositInfo).filter(isKey) : [];
  const [first] = keys;
  if (!first) throw { msg: i18n.t('wallet:send_receive.generate_key_error') };
  const [address = '', tag] = first.split(TAG);
  if (tag !== undefined) return { keys: [address], tag };
  const [place = '', memo] = first.split(MEMO);
  return memo === undefined ? { keys: keys.reverse() } : { keys: [place], memo };
}

function parseArray(text: string): unknown[] {
  try {
    const list: unknown = JSON.parse(text);
    return Array.isArray(list) ? list : [];
  } catch {
    return [];
  }
}
