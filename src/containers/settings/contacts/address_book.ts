import { Funds } from '@/actions/gates/moving_funds';
import type { CryptoAddress } from '@/api/records/address_book';
import { searchMatch } from '@/components/list_items/base_row/search_match';
import { ProductType } from '@/config/web_config';
import type { SendReceiveParams } from '@/navigation/routes/route_params';
import { OmsService } from '@/services/oms_service';
import type { EnginePosition } from '@/services/session_callbacks';
import { getAvailableBalance } from '@/services/trading/positions';
import type { Destination } from '../add_contact_modal/contact_form';

/** The favourites first; either group as the phone's language orders names, those without one last. */
export const sortingAddresses = (addresses: readonly CryptoAddress[]): CryptoAddress[] =>
  [...addresses].sort(
    (a, b) =>
      Number(b.favourite) - Number(a.favourite) ||
      Number(!a.name) - Number(!b.name) ||
      (a.name ?? '').localeCompare(b.name ?? ''),
  );

/** Those whose name holds what was typed, without the ones whose network is no longer configured. */
export const shownContacts = (book: readonly CryptoAddress[], search: string) =>
  book.filter(
    ({ name = '', productId, accountProviderId }) =>
      searchMatch(search, [name]) &&
      OmsService.getProduct(productId)?.withdrawConfigs.some(
        (config) => config.accountProviderId === accountProviderId,
      ),
  );

/** How sending to an address is opened; not at all for what is no crypto-asset of the exchange. */
export function sendingTo(
  { productId, accountProviderId = 0, address = '', tag }: Destination,
  positions: readonly EnginePosition[],
): SendReceiveParams | undefined {
  const product = OmsService.getProduct(productId);
  if (product?.type !== ProductType.CryptoCurrency) return undefined;
  const position = positions.find(({ ProductId }) => ProductId === productId);
  return {
    active: product.symbol,
    activeTabIndex: Funds.Send,
    balance: Number(getAvailableBalance(position)),
    providerId: accountProviderId,
    defaultAddress: address,
    defaultTag: tag ?? undefined,
  };
}
