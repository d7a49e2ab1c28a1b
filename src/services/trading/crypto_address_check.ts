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
 * Returns the error text for a destination address. Returns undefined if the address is valid or empty, or if it can't
 * be checked. Callers must pass the address as they will send it, without spaces around it.
 */
export function addressProblem(address: string, symbol: string, network: Network): TextKey | undefined {
  if (!address) return undefined;
  if (symbol === 'HBAR' && address.includes('-')) return 'send_receive:hbar_error';
  const isValid = isWellFormed(address) && matchesNetwork(address, symbol, network);
  return isValid ? undefined : 'send_receive:invalid_address';
}

const ETHEREUM_ADDRESS = /^0x[0-9a-f]{40}$/i;

/** Returns false if the address contains spaces, or if it is an Ethereum address with a wrong checksum. */
const isWellFormed = (address: string) =>
  !/\s/.test(address) && (!ETHEREUM_ADDRESS.test(address) || validate(address, 'ETH'));

/** Checks an address with the network's pattern. If there is none, checks it with the asset's usual address format. */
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
 * Returns the destination tag or memo as the app sends it, or "" if the network uses neither. Removes spaces from tags,
 * because tags are numbers.
 */
export function tagFor({ templateForm }: Form, tag = ''): string {
  if (templateForm === WithdrawTemplateForm.Only) return '';
  return templateForm === WithdrawTemplateForm.AndMemo ? tag.trim() : tag.replace(/\s/g, '');
}

export const tagName = ({ templateForm }: Form): TextKey =>
  templateForm === WithdrawTemplateForm.AndMemo ? 'send_receive:memo' : 'send_receive:destination_tag';

/**
 * Returns true if a required destination tag is missing. Some networks use a memo instead, which is always optional.
 */
export const isTagMissing = (tag: string, network: Form) =>
  network.templateForm === WithdrawTemplateForm.AndDestinationTag && !tagFor(network, tag);
