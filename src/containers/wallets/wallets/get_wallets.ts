import { matchesSearch } from '@/components/list_items/base_row/search_match';
import { type ProductConfig, ProductType } from '@/config/web_config';
import type { MarketRow } from '@/services/market_row';
import { OmsService } from '@/services/oms_service';
import type { EnginePosition } from '@/services/trading/engine_position';
import type { UnitPrices } from '@/services/trading/portfolio';
import { getAvailableBalance } from '@/services/trading/positions';
import { findMainInstrument } from '@/services/trading/price_in_cad';
import { decimal, decimalOrZero } from '@/utils/decimal';

/** Data of a card in the wallets tab. */
export type WalletCardData = Pick<
  ProductConfig,
  'productId' | 'symbol' | 'type' | 'decimalPlaces' | 'color'
> & {
  icon: string;
  isPrivate: boolean;
  isFavorite: boolean;
  /** Balance including the amount on hold. Undefined until loaded. */
  amount?: string;
  hold?: string;
  /** Id of the product's main market. Undefined if it has none. */
  instrumentId?: number;
  /** Price change in the last 24 hours, in percent. */
  percent: number;
  /** Value in CAD. Undefined if the balance or the price is unknown. */
  fiatValue?: string;
};

export enum WalletTab {
  Favorites = 0,
  Crypto = 1,
  Fiat = 2,
}

/** Account data and market data from which the wallet cards are created. */
export type Holdings = {
  positions: readonly EnginePosition[];
  favorites: readonly number[];
  markets: readonly MarketRow[];
  prices: UnitPrices;
};

/**
 * Returns the wallet cards of a tab, with the highest value first. A search returns matches from all tabs. It also
 * finds private products that the user doesn't own, which the tabs don't show.
 */
export function getWallets(holdings: Holdings, activeTab: WalletTab, search = ''): WalletCardData[] {
  const wallets = OmsService.productsArray
    .filter(({ visible }) => visible !== false)
    .map((product) => toWallet(product, holdings))
    .sort((a, b) => decimalOrZero(b.fiatValue).minus(decimalOrZero(a.fiatValue)).toNumber());

  if (search.trim()) return wallets.filter(({ symbol }) => matchesSearch(search, [symbol]));
  return wallets.filter((wallet) => isInTab(wallet, activeTab) && !(wallet.isPrivate && isEmpty(wallet)));
}

function toWallet(
  product: ProductConfig,
  { positions, favorites, markets, prices }: Holdings,
): WalletCardData {
  const { productId, symbol, type, decimalPlaces, color, iconMobile, isPrivate = false } = product;
  const position = positions.find((held) => held.ProductId === productId);
  const amount = getAvailableBalance(position, decimalPlaces, false);
  const instrumentId = findMainInstrument(productId)?.id;
  const market = markets.find((row) => row.instrumentId === instrumentId);
  const price = decimalOrZero(prices.get(productId));
  return {
    productId,
    symbol,
    type,
    decimalPlaces,
    color,
    icon: iconMobile,
    isPrivate,
    isFavorite: favorites.includes(productId),
    amount,
    hold: position && decimal(position.Hold).dp(decimalPlaces).toFixed(),
    instrumentId,
    percent: market?.priceChangePercent24H || 0,
    fiatValue: amount && !price.isZero() ? price.times(amount).dp(2).toFixed() : undefined,
  };
}

function isInTab({ isFavorite, type }: WalletCardData, tab: WalletTab) {
  if (tab === WalletTab.Favorites) return isFavorite;
  return type === (tab === WalletTab.Fiat ? ProductType.NationalCurrency : ProductType.CryptoCurrency);
}

const isEmpty = ({ amount, hold }: WalletCardData) => !Number(amount) && !Number(hold);
