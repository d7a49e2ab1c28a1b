import type { DepositKeyPatternElement } from '@/api/enums/funding';

/** The two formats of a crypto address. On some networks, users can receive deposits at an address of either format. */
export enum CryptoAddressType {
  Segwit = 'Segwit',
  Legacy = 'Legacy',
}

/**
 * Returns the address in the given format from a deposit key, which is the string in which the engine sends deposit
 * addresses. The key contains either a single legacy address, or one address per format, separated by a colon.
 */
export function parseCryptoAddress(
  key: string | null | undefined,
  type: CryptoAddressType,
  pattern: readonly DepositKeyPatternElement[],
): string {
  const parts = key?.split(':') ?? [];
  if (parts.length === 1 && type === CryptoAddressType.Legacy) return parts[0] ?? '';
  if (parts.length !== 2) return '';
  return parts[pattern.indexOf(type === CryptoAddressType.Segwit ? 'SEGWIT' : 'LEGACY')] ?? '';
}

/** Formats of crypto addresses, in the order in which the app shows their tabs. */
export const ADDRESS_FORMATS = [CryptoAddressType.Legacy, CryptoAddressType.Segwit] as const;

type Network = { depositKeyPattern: readonly DepositKeyPatternElement[] };

export const hasTwoFormats = ({ depositKeyPattern }: Network) =>
  depositKeyPattern.includes('LEGACY') && depositKeyPattern.includes('SEGWIT');

/**
 * Returns the deposit address in the given format, or "" if there is none. On networks with two formats, `key` can
 * contain one address for each format. On other networks, `key` is the address itself.
 */
export function addressInKey(key: string | undefined, network: Network, format: CryptoAddressType): string {
  return hasTwoFormats(network) ? parseCryptoAddress(key, format, network.depositKeyPattern) : (key ?? '');
}

/** Shortens an address in the middle if it is longer than `maxLength`. */
export const shortenAddress = (address: string, maxLength: number, start: number, end: number) =>
  address.length > maxLength ? `${address.slice(0, start)}..${address.slice(-end)}` : address;
