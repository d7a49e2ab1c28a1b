import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { needsOrderConfirmation } from '@/actions/account/trade_confirmation';
import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import type { RouteParams } from '@/navigation/routes/route_params';
import { OmsService } from '@/services/oms_service';
import { emptyDraft } from '@/services/trading/order_draft';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { useStores } from '@/stores/context';
import { useOrderDraft } from '../order_parts/use_order_draft';
import { getTradeMarket, viewTrade } from './trade_state';
import { useBook } from './use_book';

type Product = Pick<ProductConfig, 'productId' | 'symbol' | 'decimalPlaces'> & { iconMobile?: string };
type Pair = { asset: Product; quote: Product; instrument?: InstrumentConfig };

const CAD = 'CAD';

/**
 * Returns the product with the given symbol. For an unknown symbol, returns a placeholder that has no balance and no
 * market.
 */
const getProduct = (symbol: string): Product =>
  OmsService.getProduct(symbol) ?? { productId: -1, symbol, decimalPlaces: 0 };

const getPair = (asset: string, quote: string): Pair => ({
  asset: getProduct(asset),
  quote: getProduct(quote),
  instrument: OmsService.getInstrumentOfPair(asset, quote),
});

/**
 * Returns the asset that the user chose last in this form. Returns BTC instead if this asset is no longer traded against
 * CAD.
 */
const getDefaultAsset = (stored: string) => (OmsService.getInstrumentOfPair(stored, CAD) ? stored : 'BTC');

/** Returns the current trade: the pair, the side and both amounts, calculated from the live order book. */
export function useTrade() {
  const { params } = useRoute<RouteProp<RouteParams, 'SimpleTrading'>>();
  const appStore = useStores();
  const { authStore, marketStore, userStore } = appStore;
  const [pair, setPair] = useState(() =>
    getPair(params?.active || getDefaultAsset(marketStore.defaultAssetQuickTrade), params?.activeFiat || CAD),
  );
  const book = useBook(pair.instrument?.instrumentId);
  const initialSide = params?.activeTabIndex === OrderSide.Sell ? OrderSide.Sell : OrderSide.Buy;
  const form = useOrderDraft(() => emptyDraft(OrderType.Market, initialSide), {
    ...getTradeMarket(pair, book?.visibleRows, userStore.accountPositions),
    book,
    followsMarket: !needsOrderConfirmation(appStore),
  });
  const { draft, getMarket, change } = form;
  const market = getMarket();
  const view = viewTrade(draft, pair, market);
  // Disables the order button until the engine has sent the current order book. While the app is offline, the button
  // stays enabled, because a press explains that there is no connection.
  const isPriced = book?.isLive || !authStore.isSocketSessionConnected;

  return {
    ...form,
    pair,
    market,
    view: { ...view, canSend: view.canSend && isPriced },
    isModal: Boolean(params?.isModalType),
    /** Recalculates and shows the order at the latest prices. Returns undefined if the order can no longer be sent. */
    repriceOrder() {
      if (!book?.isLive) return undefined;
      book.update();
      const now = viewTrade(draft, pair, getMarket());
      return now.canSend ? now : undefined;
    },
    chooseSide: (side: OrderSide) => change(() => emptyDraft(OrderType.Market, side)),
    chooseAsset(symbol: string) {
      if (symbol === pair.asset.symbol) return;
      const chosen = getPair(symbol, CAD);
      setPair(chosen);
      change(({ side }) => emptyDraft(OrderType.Market, side));
      if (chosen.instrument) marketStore.setDefaultAssetQuickTrade(symbol);
    },
  };
}
