import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import type { RouteParams } from '@/navigation/routes/route_params';
import { OmsService } from '@/services/oms_service';
import { OrderSide } from '@/services/trading/order_vocabulary';
import { useStores } from '@/stores/context';
import { completeTrade, editTrade, emptyTrade, getFields, type TradeEdit, viewTrade } from './trade_state';
import { useBook } from './use_book';

type Product = Pick<ProductConfig, 'productId' | 'symbol' | 'decimalPlaces'> & { iconMobile?: string };
type Pair = { asset: Product; quote: Product; instrument?: InstrumentConfig };

const CAD = 'CAD';

/**
 * Returns the product with a symbol. For an unknown symbol, returns a placeholder that has no balance and no market.
 */
const getProduct = (symbol: string): Product =>
  OmsService.getProduct(symbol) ?? { productId: -1, symbol, decimalPlaces: 0 };

const getPair = (asset: string, quote: string): Pair => ({
  asset: getProduct(asset),
  quote: getProduct(quote),
  instrument: OmsService.getInstrumentOfPair(asset, quote),
});

/**
 * Returns the stored asset. Returns BTC instead if an earlier version of the app stored an asset that isn't traded
 * against CAD.
 */
const getDefaultAsset = (stored: string) => (OmsService.getInstrumentOfPair(stored, CAD) ? stored : 'BTC');

/** Returns the current trade: the pair, the side and both amounts, calculated from the live order book. */
export function useTrade() {
  const { params } = useRoute<RouteProp<RouteParams, 'SimpleTrading'>>();
  const { authStore, marketStore, userStore } = useStores();
  const [pair, setPair] = useState(() =>
    getPair(params?.active || getDefaultAsset(marketStore.defaultAssetQuickTrade), params?.activeFiat || CAD),
  );
  const [trade, setTrade] = useState(() =>
    emptyTrade(params?.activeTabIndex === OrderSide.Sell ? OrderSide.Sell : OrderSide.Buy),
  );
  const book = useBook(pair.instrument?.instrumentId);
  const levels = book?.visibleRows;
  const market = { ...pair, levels, positions: userStore.accountPositions };
  const view = viewTrade(trade, market);
  // Disables the order button until the engine has sent the current order book. While the app is offline, the button
  // stays enabled, because a press explains that there is no connection.
  const isPriced = book?.isLive || !authStore.isSocketSessionConnected;

  // Calculates the quantity or total that is missing because the user typed an amount before the order book had loaded.
  useEffect(() => {
    const { accountPositions } = userStore;
    if (levels?.length)
      setTrade((state) => completeTrade(state, { ...pair, levels, positions: accountPositions }));
  }, [pair, levels, userStore]);

  return {
    pair,
    trade,
    fields: getFields(trade, view),
    view: { ...view, canSend: view.canSend && isPriced },
    isModal: Boolean(params?.isModalType),
    edit: (change: TradeEdit) => setTrade((state) => editTrade(state, change, market)),
    /** Recalculates and shows the order at the latest prices. Returns undefined if the order can no longer be sent. */
    repriceOrder() {
      if (!book?.isLive) return undefined;
      book.update();
      const order = viewTrade(trade, {
        ...pair,
        levels: book.lvl2Data,
        positions: userStore.accountPositions,
      });
      return order.canSend ? order : undefined;
    },
    chooseSide: (side: OrderSide) => setTrade(emptyTrade(side)),
    chooseAsset(symbol: string) {
      if (symbol === pair.asset.symbol) return;
      const chosen = getPair(symbol, CAD);
      setPair(chosen);
      setTrade(({ side }) => emptyTrade(side));
      if (chosen.instrument) marketStore.setDefaultAssetQuickTrade(symbol);
    },
  };
}
