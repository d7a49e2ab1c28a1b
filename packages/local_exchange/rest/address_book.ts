import type { CryptoAddress, CryptoAddressRequest } from '@/api/records/address_book';
import type { RestArea, RestCall } from '../types';
import { Collection, createId } from './collection';
import { refuse } from './refuse';
import { getImages, getOrigin, isImage } from './web_site';

export const addresses = new Collection<CryptoAddress>('addresses');

/** Maximum size of a contact's image, in bytes. */
const SIZE_LIMIT = 12 * 1024 * 1024;

/** REST operations for the user's withdrawal addresses. */
export const addressBook: RestArea = {
  cryptoAddressesGet: (call) => addresses.list(call),

  cryptoAddressesCreate: (call) =>
    withoutStatus(
      addresses.add(call, {
        ...validateContact(call),
        favourite: false,
        whitelistedStatus: 'NON_WHITELISTED',
      }),
    ),

  /**
   * Changes a contact. Fields that the request omits keep their values. After a change to the address, the user has to
   * whitelist the contact again.
   */
  cryptoAddressesUpdate: (call) => {
    const entry = addresses.find(call);
    const changed = validateContact(call, entry);
    if (changed.address !== entry.address) entry.whitelistedStatus = 'NON_WHITELISTED';
    return withoutStatus(Object.assign(entry, changed));
  },

  cryptoAddressesDelete: (call) => addresses.remove(call),

  cryptoAddressesToggleAsFavourite: (call) => {
    const entry = addresses.find(call);
    entry.favourite = !entry.favourite;
  },

  /** Starts whitelisting an address. The first withdrawal to the address completes the whitelisting. */
  cryptoAddressesWhitelist: (call) => {
    const entry = addresses.find(call);
    if (!findNetwork(call, entry)?.whitelisting) refuse('This network has no whitelist.', 'ADB004');
    entry.whitelistedStatus = 'AWAITING_FIRST_WITHDRAWAL';
  },

  cryptoAddressesUnwhitelist: (call) => {
    addresses.find(call).whitelistedStatus = 'NON_WHITELISTED';
  },
};

/** Removes the whitelisting status from a reply, to test that clients also work without it. */
const withoutStatus = (entry: CryptoAddress) => ({ ...entry, whitelistedStatus: undefined });

const findNetwork = ({ world }: RestCall, { productId, accountProviderId }: Partial<CryptoAddressRequest>) =>
  world.config.products
    .find((product) => product.productId === productId)
    ?.withdrawConfigs.find((config) => config.accountProviderId === accountProviderId);

function validateContact(call: RestCall, current: Partial<CryptoAddress> = {}) {
  const { world } = call;
  const request: CryptoAddressRequest = { ...current, ...call.body };
  const { accountProviderId, address, name, productId, tag } = request;
  if (!findNetwork(call, request)) refuse('This asset has no such network.', 'ADB001');
  if (!address || !name) refuse('Name and address are needed.', 'ADB002');
  const isDuplicate = addresses
    .list(call)
    .some((one) => one.address === address && one.productId === productId && one._id !== call.path.id);
  if (isDuplicate) refuse('This address is in your book already.', 'ADB003');
  const icon = saveImage(call, current.icon);
  const imageUrl = icon && `${icon}?expires=${world.now() + 3_600_000}`;
  return { accountProviderId, address, name, productId, tag: tag ?? undefined, icon, imageUrl };
}

/**
 * Stores an uploaded image and returns its permanent URL. If the request contains the current URL instead of an image,
 * the image stays.
 */
function saveImage({ body, world }: RestCall, known?: string): string | undefined {
  const { icon }: CryptoAddressRequest = body;
  if (icon === undefined || icon === known) return known;
  if (icon === null) return undefined;
  if (!isImage(icon)) refuse('This is no picture.', 'ADB006');
  if (icon.length * (3 / 4) > SIZE_LIMIT) refuse('The picture is too large.', 'ADB005');
  const name = createId(world);
  getImages(world).set(name, icon);
  return `${getOrigin(world)}/web/pictures/${name}`;
}
