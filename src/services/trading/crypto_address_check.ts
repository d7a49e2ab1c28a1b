import { validate } from 'multicoin-address-validator';
import { WithdrawTemplateForm } from '@/api/enums/funding';
import type { WithdrawProviderConfig } from '@/config/web_config';
import type { TextKey } from '@/translations';
import { Logger } from '../logger';

type Network = Pick<WithdrawProviderConfig, 'addressValidatorRegex'>;

/** Written as "/" pattern "/" flags. */
const PATTERN = /^[^/]*\/([\s\S]*)\/([gimy]*)$/;

const reported = new Set<string>();

/**
 * What is wrong with an address that something is to be sent to, in words for below its field. Nothing where it will do
 * or can't be judged, or while there is none. Give it the trimmed text, and send the same.
 */
export function addressProblem(address: string, symbol: string, network: Network): TextKey | undefined {
  if (!address) return undefined;
  if (symbol === 'HBAR' && address.includes('-')) return 'send_receive:hbar_error';
  const isRight = isFreeOfSlips(address) && fitsNetwork(address, symbol, network);
  return isRight ? undefined : 'send_receive:invalid_address';
}

const ETHER_LIKE = /^0x[0-9a-f]{40}$/i;

/**
 * A text with a blank holds more than an address. Many networks share ether's form, whose capitals are a checksum; one in
 * letters of one size has none.
 */
const isFreeOfSlips = (address: string) =>
  !/\s/.test(address) && (!ETHER_LIKE.test(address) || validate(address, 'ETH'));

/** The network's own pattern decides, where it has one; else what the asset's addresses look like. */
function fitsNetwork(address: string, symbol: string, { addressValidatorRegex: written }: Network): boolean {
  try {
    if (!written) return validate(address, symbol);
    const [, pattern = '', flags] = PATTERN.exec(written) ?? [];
    if (!pattern) throw new Error(`Not a pattern: ${written}`);
    return new RegExp(pattern, flags).test(address);
  } catch (error) {
    const cause = written || symbol;
    if (!reported.has(cause)) Logger.error('Validation address error..', error);
    reported.add(cause);
    return true;
  }
}

type Form = Pick<WithdrawProviderConfig, 'templateForm'>;

/** The tag or memo that goes with an address, as it is sent; empty where the network has none. A tag is a number. */
export function tagFor({ templateForm }: Form, tag = ''): string {
  if (templateForm === WithdrawTemplateForm.Only) return '';
  return templateForm === WithdrawTemplateForm.AndMemo ? tag.trim() : tag.replace(/\s/g, '');
}

export const tagName = ({ templateForm }: Form): TextKey =>
  templateForm === WithdrawTemplateForm.AndMemo ? 'send_receive:memo' : 'send_receive:destination_tag';

/** A network with destination tags needs one, or the word that there is none; a memo can be left out. */
export const isTagMissing = (tag: string, network: Form) =>
  network.templateForm === WithdrawTemplateForm.AndDestinationTag && !tagFor(network, tag);
