import { validate } from 'multicoin-address-validator';
import { WithdrawTemplateForm } from '@/api/enums/funding';
import type { WithdrawProviderConfig } from '@/config/web_config';
import type { TextKey } from '@/translations';
import { Logger } from '../logger';

type Network = Pick<WithdrawProviderConfig, 'addressValidatorRegex'>;

/** Splits a pattern that is written as "/pattern/flags". */
const PATTERN = /^[^/]*\/([\s\S]*)\/([gimy]*)$/;

const reported = new Set<string>();

/**
 * Returns the error text for a destination address. Returns undefined if the address is valid, empty or can't be
 * checked. Pass the trimmed text, as it will be sent.
 */
export function addressProblem(address: string, symbol: string, network: Network): TextKey | undefined {
  if (!address) return undefined;
  if (symbol === 'HBAR' && address.includes('-')) return 'send_receive:hbar_error';
  const isValid = isWellFormed(address) && matchesNetwork(address, symbol, network);
  return isValid ? undefined : 'send_receive:invalid_address';
}

const ETHEREUM_ADDRESS = /^0x[0-9a-f]{40}$/i;

/**
 * Rejects text with spaces, because it contains more than an address. Also rejects Ethereum addresses with a wrong
 * checksum. Many networks use their format. The checksum is in the capital letters, and an address in only upper or
 * lower case has none.
 */
const isWellFormed = (address: string) =>
  !/\s/.test(address) && (!ETHEREUM_ADDRESS.test(address) || validate(address, 'ETH'));

/** Checks an address with the network's pattern. Without a pattern, checks the format of the asset's addresses. */
function matchesNetwork(address: string, symbol: string, { addressValidatorRegex: regex }: Network): boolean {
  try {
    if (!regex) return validate(address, symbol);
    const [, pattern = '', flags] = PATTERN.exec(regex) ?? [];
    if (!pattern) throw new Error(`Not a pattern: ${regex}`);
    return new RegExp(pattern, flags).test(address);
  } catch (error) {
    const cause = regex || symbol;
    if (!reported.has(cause)) Logger.error('Validation address error..', error);
    reported.add(cause);
    return true;
  }
}

type Form = Pick<WithdrawProviderConfig, 'templateForm'>;

/**
 * Returns the tag or memo as it is sent, or "" if the network has none. Spaces are removed from tags, because tags are
 * numbers.
 */
export function tagFor({ templateForm }: Form, tag = ''): string {
  if (templateForm === WithdrawTemplateForm.Only) return '';
  return templateForm === WithdrawTemplateForm.AndMemo ? tag.trim() : tag.replace(/\s/g, '');
}

export const tagName = ({ templateForm }: Form): TextKey =>
  templateForm === WithdrawTemplateForm.AndMemo ? 'send_receive:memo' : 'send_receive:destination_tag';

/** Returns true if the network requires a destination tag and there is none. A memo is optional. */
export const isTagMissing = (tag: string, network: Form) =>
  network.templateForm === WithdrawTemplateForm.AndDestinationTag && !tagFor(network, tag);
