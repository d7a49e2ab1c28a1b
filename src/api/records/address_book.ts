import type { CryptoAddressWhitelistingStatus } from '../enums/funding';

export type CryptoAddressRequest = {
  accountProviderId: number;
  address: string;
  name: string;
  productId: number;
  /** Image of the contact: a new one as a data URL, or the stored `icon`. Null removes the image. */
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
  /** URL from which the app can load the image of the contact. The URL may expire. */
  imageUrl?: string;
  favourite?: boolean;
  whitelistedStatus: CryptoAddressWhitelistingStatus;
  /** Some contacts have their crypto address in `cryptoAddress.address` instead of `address`. */
  cryptoAddress?: { address: string };
  /** Id of the saved bank account that identifies a contact without a crypto address. */
  bankAccountId?: string;
};
