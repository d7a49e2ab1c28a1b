import type { CryptoAddressWhitelistingStatus } from '../enums/funding';

export type CryptoAddressRequest = {
  accountProviderId: number;
  address: string;
  name: string;
  productId: number;
  /** A new image as a data URL, or the stored `icon`. Null removes the image. */
  icon?: string | null;
  /** Destination tag or memo. Null removes the stored value. */
  tag?: string | null;
};

export type CryptoAddress = {
  _id: string;
  name?: string;
  productId: number;
  /** Id of the address's network. 0 or undefined if the address has no network. */
  accountProviderId?: number;
  address: string;
  tag?: string | null;
  icon?: string;
  /** URL from which the app can load the image. It may expire. */
  imageUrl?: string;
  favourite?: boolean;
  whitelistedStatus: CryptoAddressWhitelistingStatus;
  /** Some records contain this field instead of `address`. */
  cryptoAddress?: { address: string };
  /** Id of a saved bank account. */
  bankAccountId?: string;
};
