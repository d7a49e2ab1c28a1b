import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import type { RouteParams } from '@/navigation/routes/route_params';
import { OmsService } from '@/services/oms_service';
import { OrderSide } from '@/services/trading/order_vocabulary';
import { useStores } from '@/stores/context';
import { completeTrade, editTrade, emptyTrade, fieldsOf, type TradeEdit, viewTrade } from './trade_state';
import { useBook } from './use_book';

type Product = Pick<ProductConfig, 'productId' | 'symbol' | 'decimalPlaces'> & { iconMobile?: string };
type Pair = { asset: Product; quote: Product; instrument?: InstrumentConfig };

const CAD = 'CAD';

/** Of an unknown symbol nothing is owned and nothing can be traded. */
const productOf = (symbol: string): Product =>
  OmsService.getProduct(symbol) ?? { productId: -1, symbol, decimalPlaces: 0 };

const pairOf = (asset: string, quote: string): Pair => ({
  asset: productOf(asset),
  quote: productOf(quote),
  instrument: OmsService.getInstrumentOfPair(asset, quote),
});

/** What an earlier version has stored may be an asset that nobody can buy here. */
const defaultAsset = (stored: string) => (OmsService.getInstrumentOfPair(stored, CAD) ? stored : 'BTC');

/** What is being traded: the pair, the side and the two amounts, on the live book. */
export function useTrade() {
  const { params } = useRoute<RouteProp<RouteParams, 'SimpleTrading'>>();
  const { authStore, marketStore, userStore } = useStores();
  const [pair, setPair] = useState(() =>
    pairOf(params?.active || defaultAsset(marketStore.defaultAssetQuickTrade), params?.activeFiat || CAD),
  );
  const [trade, setTrade] = useState(() =>
    emptyTrade(params?.activeTabIndex === OrderSide.Sell ? OrderSide.Sell : OrderSide.Buy),
  );
  const book = useBook(pair.instrument?.instrumentId);
  const levels = book?.visibleRows;
  const market = { ...pair, levels, positions: userStore.accountPositions };
  const view = viewTrade(trade, market);
  // after a lost connection the rows are old until the engine has sent them anew
  const isPriced = book?.isLive || !authStore.isSocketSessionConnected;

  // what was typed before there was a price gets its counterpart now
  useEffect(() => {
    const { accountPositions } = userStore;
    if (levels?.length)
      setTrade((state) => completeTrade(state, { ...pair, levels, positions: accountPositions }));
  }, [pair, levels, userStore]);

  return {
    pair,
    trade,
    fields: fieldsOf(trade, view),
    view: { ...view, canSend: view.canSend && isPriced },
    isModal: Boolean(params?.isModalType),
    edit: (change: TradeEdit) => setTrade((state) => editTrade(state, change, market)),
    /** The order at the newest prices, which the screen draws from then on; nothing if it can't go any more. */
    priceNow() {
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
      const chosen = pairOf(symbol, CAD);
      setPair(chosen);
      setTrade(({ side }) => emptyTrade(side));
      if (chosen.instrument) marketStore.setDefaultAssetQuickTrade(symbol);
    },
  };
}
