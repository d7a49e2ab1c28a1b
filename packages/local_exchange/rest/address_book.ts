import type { CryptoAddress, CryptoAddressRequest } from '@/api/records/address_book';
import type { RestArea, RestCall } from '../types';
import { Collection } from './collection';
import { refuse } from './refuse';

export const addresses = new Collection<CryptoAddress>('addresses');

/** Of a picture, in bytes. */
const SIZE_LIMIT = 12 * 1024 * 1024;

/** Where users send their assets. */
export const addressBook: RestArea = {
  cryptoAddressesGet: (call) => addresses.of(call),

  cryptoAddressesCreate: (call) =>
    addresses.add(call, { ...checked(call), favourite: false, whitelistedStatus: 'NON_WHITELISTED' }),

  /** What isn't named stays as it is. Another address still has to be proven. */
  cryptoAddressesUpdate: (call) => {
    const entry = addresses.entry(call);
    const changed = checked(call);
    if (changed.address !== entry.address) entry.whitelistedStatus = 'NON_WHITELISTED';
    return Object.assign(entry, changed);
  },

  cryptoAddressesDelete: (call) => addresses.remove(call),

  cryptoAddressesToggleAsFavourite: (call) => {
    const entry = addresses.entry(call);
    entry.favourite = !entry.favourite;
  },

  /** The first withdrawal to the address proves it. */
  cryptoAddressesWhitelist: (call) => {
    const entry = addresses.entry(call);
    if (!networkOf(call, entry)?.whitelisting) refuse('This network has no whitelist.', 'ADB004');
    entry.whitelistedStatus = 'AWAITING_FIRST_WITHDRAWAL';
  },

  cryptoAddressesUnwhitelist: (call) => {
    addresses.entry(call).whitelistedStatus = 'NON_WHITELISTED';
  },
};

const networkOf = ({ world }: RestCall, { productId, accountProviderId }: Partial<CryptoAddressRequest>) =>
  world.config.products
    .find((product) => product.productId === productId)
    ?.withdrawConfigs.find((config) => config.accountProviderId === accountProviderId);

function checked(call: RestCall) {
  const { accountProviderId, address, name, productId, icon, tag }: CryptoAddressRequest = call.body;
  if (!networkOf(call, call.body)) refuse('This asset has no such network.', 'ADB001');
  if (!address || !name) refuse('Name and address are needed.', 'ADB002');
  if ((icon?.length ?? 0) * (3 / 4) > SIZE_LIMIT) refuse('The picture is too large.', 'ADB005');
  const isDouble = addresses
    .of(call)
    .some((one) => one.address === address && one.productId === productId && one._id !== call.path.id);
  if (isDouble) refuse('This address is in your book already.', 'ADB003');
  const entry = { accountProviderId, address, name, productId };
  return {
    ...entry,
    ...(tag !== undefined && { tag }),
    ...(icon !== undefined && { icon: icon ?? undefined }),
  };
}
