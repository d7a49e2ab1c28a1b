import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { confirmOrder } from '@/actions/orders/confirm_order';
import { exceedsInvestmentLimit } from '@/actions/orders/exceeds_investment_limit';
import { FeePreview, type FeeQuote } from '@/actions/orders/fee_preview';
import { readOpenOrders } from '@/actions/orders/read_orders';
import { sendOrder, tellNotSent } from '@/actions/orders/send_order';
import { underCover } from '@/actions/under_cover';
import type { InstrumentConfig } from '@/config/web_config';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { alert } from '@/platform/alert';
import { orderRequest } from '@/services/trading/order_request';
import { OrderSide, OrderType, TimeInForce } from '@/services/trading/order_vocabulary';
import { getPositionForInstrument } from '@/services/trading/positions';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { BigNumber } from '@/utils/decimal';
import { removeCommas } from '@/utils/number_format';
import { useFollowedBook } from '../trading_parts/use_followed_book';
import { checkIsButtonDisabled, quoteOrder } from './order_check';
import { entryOf } from './order_fields';
import { type AdvancedEdit, type AdvancedMarket, editOrder, resetFields, settleOrder } from './order_state';

/** One order of any type, from the first digit to what became of it. */
export function useAdvancedOrder(instrument: InstrumentConfig) {
  const { params } = useRoute<RouteProp<RouteParams, 'AdvancedOrder'>>();
  const navigation = useAppNavigation();
  const appStore = useStores();
  const { authStore, tradingStore, userStore } = appStore;
  const { accountId, accountPositions } = userStore;
  const book = useFollowedBook(instrument.instrumentId);

  const [state, setState] = useState(() => ({
    ...resetFields(params.orderType || OrderType.Market, params.activeTabIndex || OrderSide.Buy),
    secondField: removeCommas(params.price ?? ''),
  }));
  const [fees] = useState(() => new FeePreview<FeeQuote>());

  const { positionProduct1, positionProduct2 } = getPositionForInstrument(accountPositions, instrument);
  const market: AdvancedMarket = {
    instrument,
    levels: book?.lvl2Data ?? [],
    lastTradePrice: tradingStore.trades[0]?.Price,
    balances: accountPositions.length
      ? { base: new BigNumber(positionProduct1), quote: new BigNumber(positionProduct2) }
      : undefined,
  };
  /** What is drawn lags behind the engine; amounts are worked out by the newest rows. */
  const newest = () => ({ ...market, levels: book?.lvl2DataHold ?? [] });

  const { orderSize, secondField, chosenOrderType, tradeSide } = state;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the size and the first price ask, not the moving book
  useEffect(() => {
    const quote = quoteOrder(state, newest(), accountId);
    if (quote) void fees.ask(quote);
    else fees.clear();
  }, [orderSize, secondField, chosenOrderType, tradeSide, accountId]);

  /** The order as it would go out now, which is shown from then on; nothing if it can't go any more. */
  function priceNow() {
    const now = settleOrder(state, newest());
    setState(now);
    return checkIsButtonDisabled(now, newest()) ? undefined : now;
  }

  async function send() {
    const order = priceNow();
    if (!order) return;
    const checkLimit = () => exceedsInvestmentLimit(accountId, instrument.instrumentId, order.orderSize);
    const isBeyond =
      tradeSide === OrderSide.Buy && (await underCover(appStore, checkLimit, { isUnseen: true }));
    if (!appStore.isActive(accountId)) return;
    if (isBeyond) return alert(i18n.t('simple_trading:exceeds_limit'));
    const request = orderRequest(entryOf(order), { accountId, instrument });
    const outcome = await sendOrder(appStore, { TimeInForce: TimeInForce.Unknown, ...request });
    if (outcome?.kind === 'over_limit') alert(i18n.t('simple_trading:exceeds_limit'));
    if (!outcome || outcome.kind === 'not_sent' || outcome.kind === 'unknown') return; // what was typed stays
    void readOpenOrders(appStore);
    if (navigation.isFocused()) navigation.goBack();
  }

  return {
    state,
    market,
    fees,
    edit: (change: AdvancedEdit) => setState((now) => editOrder(now, change, newest())),
    async press() {
      Keyboard.dismiss();
      if (!authStore.isSocketSessionConnected) tellNotSent();
      else if (priceNow() && (await confirmOrder())) await send();
    },
  };
}
