import type { CryptoAddress, CryptoAddressRequest } from '@/api/records/address_book';
import type { RestArea, RestCall } from '../types';
import { Collection } from './collection';
import { refuse } from './refuse';

const addresses = new Collection<CryptoAddress>('addresses');

/** Where users send their assets. */
export const addressBook: RestArea = {
  cryptoAddressesGet: (call) => addresses.of(call),

  cryptoAddressesCreate: (call) =>
    addresses.add(call, { ...checked(call), favourite: false, whitelistedStatus: 'NON_WHITELISTED' }),

  cryptoAddressesUpdate: (call) => Object.assign(addresses.entry(call), checked(call)),

  cryptoAddressesDelete: (call) => addresses.remove(call),

  cryptoAddressesToggleAsFavourite: (call) => {
    const entry = addresses.entry(call);
    entry.favourite = !entry.favourite;
  },

  /** The first withdrawal to the address proves it. */
  cryptoAddressesWhitelist: (call) => {
    addresses.entry(call).whitelistedStatus = 'AWAITING_FIRST_WITHDRAWAL';
  },

  cryptoAddressesUnwhitelist: (call) => {
    addresses.entry(call).whitelistedStatus = 'NON_WHITELISTED';
  },
};

function checked(call: RestCall) {
  const { accountProviderId, address, name, productId, icon, tag }: CryptoAddressRequest = call.body;
  const product = call.world.config.products.find((one) => one.productId === productId);
  if (!product?.withdrawConfigs.some((config) => config.accountProviderId === accountProviderId))
    refuse('This asset has no such network.', 'ADB001');
  if (!address || !name) refuse('Name and address are needed.', 'ADB002');
  const isDouble = addresses
    .of(call)
    .some((one) => one.address === address && one.productId === productId && one._id !== call.path.id);
  if (isDouble) refuse('This address is in your book already.', 'ADB003');
  return { accountProviderId, address, name, productId, tag, icon: icon ?? undefined };
}
