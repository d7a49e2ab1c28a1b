import type { DepositKeyPatternElement } from '@/api/enums/funding';

/** The two forms of an address that one deposit key can hold. */
export enum CryptoAddressType {
  Segwit = 'Segwit',
  Legacy = 'Legacy',
}

/** The address of a deposit key in the form asked for; a key that is one address is a legacy one. */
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

/** In the order of their tabs. */
export const ADDRESS_FORMATS = [CryptoAddressType.Legacy, CryptoAddressType.Segwit] as const;

type Network = { depositKeyPattern: readonly DepositKeyPatternElement[] };

export const hasTwoFormats = ({ depositKeyPattern }: Network) =>
  depositKeyPattern.includes('LEGACY') && depositKeyPattern.includes('SEGWIT');

/** The address that a key holds in a format, or empty. Where a network has one format, the key is the address. */
export function addressInKey(key: string | undefined, network: Network, format: CryptoAddressType): string {
  return hasTwoFormats(network) ? parseCryptoAddress(key, format, network.depositKeyPattern) : (key ?? '');
}

/** For the eye: the ends of an address that is longer than this. */
export const shortAddress = (address: string, longest: number, start: number, end: number) =>
  address.length > longest ? `${address.slice(0, start)}..${address.slice(-end)}` : address;
