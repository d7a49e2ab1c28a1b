import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import type { RouteParams } from '@/navigation/routes/route_params';
import { OmsService } from '@/services/oms_service';
import { OrderSide } from '@/services/trading/market_vocabulary';
import { useStores } from '@/stores/context';
import { Rejections } from './rejections';
import { completeTrade, editTrade, emptyTrade, type TradeEdit, viewTrade } from './trade_state';
import { useBook } from './use_book';

type Product = Pick<ProductConfig, 'productId' | 'symbol'> & { iconMobile?: string };
type Pair = { asset: Product; quote: Product; instrument?: InstrumentConfig };

const CAD = 'CAD';

/** Of an unknown symbol nothing is owned and nothing can be traded. */
const productOf = (symbol: string): Product => OmsService.getProduct(symbol) ?? { productId: -1, symbol };

const pairOf = (asset: string, quote: string): Pair => ({
  asset: productOf(asset),
  quote: productOf(quote),
  instrument: OmsService.getInstrumentOfPair(asset, quote),
});

/** What is being traded: the pair, the side and the two amounts, on the live book. */
export function useTrade() {
  const { params } = useRoute<RouteProp<RouteParams, 'SimpleTrading'>>();
  const { marketStore, userStore } = useStores();
  const [pair, setPair] = useState(() =>
    pairOf(params?.active || marketStore.defaultAssetQuickTrade || 'BTC', params?.activeFiat || CAD),
  );
  const [trade, setTrade] = useState(() =>
    emptyTrade(params?.activeTabIndex === OrderSide.Sell ? OrderSide.Sell : OrderSide.Buy),
  );
  const [rejections] = useState(() => new Rejections());
  const levels = useBook(pair.instrument?.instrumentId, rejections.tell);
  const market = { ...pair, levels, positions: userStore.accountPositions };

  // what was typed before there was a price gets its counterpart now
  useEffect(() => {
    const { accountPositions } = userStore;
    if (levels.length)
      setTrade((state) => completeTrade(state, { ...pair, levels, positions: accountPositions }));
  }, [pair, levels, userStore]);

  return {
    pair,
    trade,
    view: viewTrade(trade, market),
    rejections,
    isModal: Boolean(params?.isModalType),
    edit: (change: TradeEdit) => setTrade((state) => editTrade(state, change, market)),
    chooseSide: (side: OrderSide) => setTrade(emptyTrade(side)),
    chooseAsset(symbol: string) {
      setPair(pairOf(symbol, CAD));
      setTrade(({ side }) => emptyTrade(side));
      marketStore.setDefaultAssetQuickTrade(symbol);
    },
  };
}
