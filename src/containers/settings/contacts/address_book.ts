import { Funds } from '@/actions/gates/moving_funds';
import type { CryptoAddress } from '@/api/records/address_book';
import { searchMatch } from '@/components/list_items/base_row/search_match';
import { addressOf } from '@/components/list_items/contact_item/contact_texts';
import { ProductType } from '@/config/web_config';
import type { SendReceiveParams } from '@/navigation/routes/route_params';
import { OmsService } from '@/services/oms_service';
import type { EnginePosition } from '@/services/trading/engine_position';
import { getSpendable } from '@/services/trading/positions';
import type { Destination } from '../add_contact_modal/contact_form';

/** The favourites first; either group as the phone's language orders names, those without one last. */
export const sortingAddresses = (addresses: readonly CryptoAddress[]): CryptoAddress[] =>
  [...addresses].sort(
    (a, b) =>
      Number(!a.favourite) - Number(!b.favourite) ||
      Number(!a.name) - Number(!b.name) ||
      (a.name ?? '').localeCompare(b.name ?? ''),
  );

/**
 * Those whose name holds what was typed, without the ones whose product or network is no longer configured. A contact may
 * name no network.
 */
export const shownContacts = (book: readonly CryptoAddress[], search: string) =>
  book.filter(({ name = '', productId, accountProviderId }) => {
    const networks = OmsService.getProduct(productId)?.withdrawConfigs;
    const isKnown =
      !accountProviderId || networks?.some((config) => config.accountProviderId === accountProviderId);
    return networks && isKnown && searchMatch(search, [name]);
  });

/** Only these can be sent to or changed: some contacts are bank accounts. */
export const isWallet = ({ productId }: Destination) =>
  OmsService.getProduct(productId)?.type === ProductType.CryptoCurrency;

/** How sending to an address is opened; not at all without its network, for on another one the money would be lost. */
export function sendingTo(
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
