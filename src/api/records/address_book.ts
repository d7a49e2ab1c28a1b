import type { CryptoAddressWhitelistingStatus } from '../enums/funding';

export type CryptoAddressRequest = {
  accountProviderId: number;
  address: string;
  name: string;
  productId: number;
  /** A new image as a data URL, or the URL of the stored image. Null removes the image. */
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
  /** URL of the stored image. The app sends it back to keep the image. */
  imageUrl?: string;
  favourite?: boolean;
  whitelistedStatus: CryptoAddressWhitelistingStatus;
  /** Some records contain this field instead of `address`. */
  cryptoAddress?: { address: string };
  /** Id of a saved bank account. */
  bankAccountId?: string;
};
