import { Funds } from '@/actions/gates/moving_funds';
import type { CryptoAddress } from '@/api/records/address_book';
import { matchesSearch } from '@/components/list_items/base_row/search_match';
import { addressOf } from '@/components/list_items/contact_item/contact_texts';
import { ProductType } from '@/config/web_config';
import type { SendReceiveParams } from '@/navigation/routes/route_params';
import { OmsService } from '@/services/oms_service';
import type { EnginePosition } from '@/services/trading/engine_position';
import { getSpendable } from '@/services/trading/positions';
import type { Destination } from '../add_contact_modal/contact_form';

/**
 * Sorts contacts by name in the order of the phone's language, with favourites first. Contacts without a name come
 * last, both among the favourites and among all others.
 */
export const sortingAddresses = (addresses: readonly CryptoAddress[]): CryptoAddress[] =>
  [...addresses].sort(
    (a, b) =>
      Number(!a.favourite) - Number(!b.favourite) ||
      Number(!a.name) - Number(!b.name) ||
      (a.name ?? '').localeCompare(b.name ?? ''),
  );

/**
 * Returns the contacts whose name contains the search text. Excludes contacts whose product or network is no longer
 * configured. Includes contacts without a network, because the user can still choose one.
 */
export const filterContacts = (book: readonly CryptoAddress[], search: string) =>
  book.filter(({ name = '', productId, accountProviderId }) => {
    const networks = OmsService.getProduct(productId)?.withdrawConfigs;
    const isKnown =
      !accountProviderId || networks?.some((config) => config.accountProviderId === accountProviderId);
    return networks && isKnown && matchesSearch(search, [name]);
  });

/**
 * Returns true if the contact has a crypto address. All other contacts are bank accounts, which can't be edited or used
 * for sending.
 */
export const isWallet = ({ productId }: Destination) =>
  OmsService.getProduct(productId)?.type === ProductType.CryptoCurrency;

/**
 * Returns the parameters for opening the send page with a contact's address. Returns undefined if the contact has no
 * network, because money sent on the wrong network would be lost.
 */
export function getSendParams(
  destination: Destination,
  positions: readonly EnginePosition[],
): SendReceiveParams | undefined {
  const { productId, accountProviderId, tag } = destination;
  const product = OmsService.getProduct(productId);
  if (!product || !accountProviderId || !isWallet(destination)) return undefined;
  return {
    active: product.symbol,
    activeTabIndex: Funds.Send,
    balance: Number(getSpendable(positions, productId) ?? 0),
    providerId: accountProviderId,
    defaultAddress: addressOf(destination),
    defaultTag: tag ?? undefined,
  };
}
