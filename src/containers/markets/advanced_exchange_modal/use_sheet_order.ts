/*
 * Connects the order sheet to the shared logic for typed orders. On each render it combines the
 * props, the instrument's configuration and the stores into one market description, which it hands
 * to useTypedOrder together with the way to send an order. That hook's result is returned as it
 * is.
 */
import { loadOpenOrders } from '@/actions/orders/load_orders';
import { sendOrder } from '@/actions/orders/send_order';
import type { InstrumentConfig } from '@/config/web_config';
import type { RequestOf } from '@/services/engine_calls';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { getAvailableBalance } from '@/services/trading/positions';
import { useStores } from '@/stores/context';
import { decimalOrZero } from '@/utils/decimal';
import { type AdvancedMarket, resetFields } from '../advanced_order/order_state';
import { useTypedOrder } from '../advanced_order/use_typed_order';
import { useLastPrice } from '../trading_parts/use_last_price';
import type { AdvancedExchangeProps } from './sheet_props';

/** Returns the state and actions of the order sheet. Uses the market data of the screen below the sheet. */
export function useSheetOrder(
  props: AdvancedExchangeProps,
  config: InstrumentConfig,
  type: OrderType,
  showLimit: () => void,
) {
  const { accountId, abbreviation1, abbreviation2, buyValue, sellValue, initialTabIndex, hide } = props;
  const { quantityIncrement, priceIncrement, minimumQuantity } = props;
  const appStore = useStores();
  const { tradingStore, userStore } = appStore;
  const lastPrice = useLastPrice(config.instrumentId, OrderType.TrailingStopMarket);
  // The currency's position is looked up by symbol, whereas the asset's balance comes in as a
  // prop.
  const position = userStore.accountPositions.find(({ ProductSymbol }) => ProductSymbol === abbreviation2);

  // The best prices cross over: the buy side gets `sellValue` and the sell side `buyValue`. Levels
  // are left undefined while the book isn't live.
  const market: AdvancedMarket = {
    instrument: {
      ...config,
      product1Symbol: abbreviation1,
      product2Symbol: abbreviation2,
      quantityIncrement,
      priceIncrement,
      minimumQuantity,
    },
    levels: tradingStore.book.isLive ? tradingStore.lvl2Data : undefined,
    lastPrice,
    bestPrices: { [OrderSide.Buy]: sellValue, [OrderSide.Sell]: buyValue },
    balances: {
      base: decimalOrZero(props.currentBalanceValue),
      quote: decimalOrZero(getAvailableBalance(position)),
    },
  };

  // Going over the limit opens the limit view and leaves the sheet as it is. After a placed order
  // the open orders are reloaded without waiting, and the sheet stays open if the order has been
  // changed in the meantime.
  async function send(order: RequestOf<'SendOrder'>, isUnchanged: () => boolean) {
    const outcome = await sendOrder(appStore, order);
    if (outcome?.kind === 'over_limit') showLimit();
    if (outcome?.kind !== 'placed') return; // only a placed order closes the sheet
    void loadOpenOrders(appStore);
    if (isUnchanged()) hide();
  }

  return useTypedOrder(() => resetFields(type, initialTabIndex), {
    accountId,
    market,
    // This is a function so that the levels are read at the moment of the call, not at the last
    // render.
    getLevels: () => (tradingStore.book.isLive ? tradingStore.lvl2DataHold : undefined),
    feeProductId: props.productId,
    send,
  });
}
