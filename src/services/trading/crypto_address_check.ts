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
  return fitsNetwork(address, symbol, network) ? undefined : 'send_receive:invalid_address';
}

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

/** A network with destination tags needs one, or the word that there is none; a memo can be left out. */
export const isTagMissing = (tag: string, { templateForm }: Pick<WithdrawProviderConfig, 'templateForm'>) =>
  templateForm === WithdrawTemplateForm.AndDestinationTag && !tag;
