import type { CryptoAddress, CryptoAddressRequest } from '@/api/records/address_book';
import type { RestArea, RestCall } from '../types';
import { Collection, newId } from './collection';
import { refuse } from './refuse';
import { isPicture, originOf, pictures } from './web_site';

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
    const changed = checked(call, entry);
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

function checked(call: RestCall, known: Partial<CryptoAddress> = {}) {
  const request: CryptoAddressRequest = { ...known, ...call.body };
  const { accountProviderId, address, name, productId, tag } = request;
  if (!networkOf(call, request)) refuse('This asset has no such network.', 'ADB001');
  if (!address || !name) refuse('Name and address are needed.', 'ADB002');
  const isDouble = addresses
    .of(call)
    .some((one) => one.address === address && one.productId === productId && one._id !== call.path.id);
  if (isDouble) refuse('This address is in your book already.', 'ADB003');
  const imageUrl = pictureOf(call, known.imageUrl);
  return { accountProviderId, address, name, productId, tag: tag ?? undefined, imageUrl };
}

/** A new picture comes as data and gets an address; by that it can be sent again. */
function pictureOf({ body, world }: RestCall, known?: string): string | undefined {
  const { icon }: CryptoAddressRequest = body;
  if (icon === undefined || icon === known) return known;
  if (icon === null) return undefined;
  if (!isPicture(icon)) refuse('This is no picture.', 'ADB006');
  if (icon.length * (3 / 4) > SIZE_LIMIT) refuse('The picture is too large.', 'ADB005');
  const name = newId(world);
  pictures(world).set(name, icon);
  return `${originOf(world)}/web/pictures/${name}`;
}
