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
  if (parts.length === 1 && type === CryptoAddressType.Legacy) return parts[0];
  if (parts.length !== 2) return '';
  return parts[pattern.indexOf(type === CryptoAddressType.Segwit ? 'SEGWIT' : 'LEGACY')] ?? '';
}
