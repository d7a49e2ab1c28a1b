import type { CryptoAddressWhitelistingStatus } from '../enums/funding';

export type CryptoAddressRequest = {
  accountProviderId: number;
  address: string;
  name: string;
  productId: number;
  /** A data URL or the address of the stored picture; null removes it. */
  icon?: string | null;
  /** A destination tag or a memo; null removes the stored one. */
  tag?: string | null;
};

export type CryptoAddress = {
  _id: string;
  name?: string;
  productId: number;
  /** The network; 0 or absent when none. */
  accountProviderId?: number;
  address: string;
  tag?: string | null;
  icon?: string;
  /** Where the picture lies; it is sent back in place of an unchanged one. */
  imageUrl?: string;
  favourite?: boolean;
  whitelistedStatus: CryptoAddressWhitelistingStatus;
  /** Holds the address of a contact that has none itself. */
  cryptoAddress?: { address: string };
  /** Names a saved bank account. */
  bankAccountId?: string;
};
