import type { CryptoAddressWhitelistingStatus } from '../enums/funding';

export type CryptoAddressRequest = {
  accountProviderId: number;
  address: string;
  name: string;
  productId: number;
  /** A data URL, or the address of the stored image. Null removes the image. */
  icon?: string | null;
  /** Destination tag or memo. Null removes the stored one. */
  tag?: string | null;
};

export type CryptoAddress = {
  _id: string;
  name?: string;
  productId: number;
  /** The network. 0 or undefined if there is none. */
  accountProviderId?: number;
  address: string;
  tag?: string | null;
  icon?: string;
  /** Address of the stored image. It is sent back if the image hasn't changed. */
  imageUrl?: string;
  favourite?: boolean;
  whitelistedStatus: CryptoAddressWhitelistingStatus;
  /** The address, if `address` is missing. */
  cryptoAddress?: { address: string };
  /** Id of a saved bank account. */
  bankAccountId?: string;
};
