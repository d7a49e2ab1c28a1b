import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { confirmOrder } from '@/actions/orders/confirm_order';
import { FeePreview, type FeeQuote } from '@/actions/orders/fee_preview';
import { readOpenOrders } from '@/actions/orders/read_orders';
import { sendOrder } from '@/actions/orders/send_order';
import { OmsService } from '@/services/oms_service';
import { feeQuestion, orderRequest } from '@/services/trading/order_request';
import { PegPriceType, TimeInForce } from '@/services/trading/order_vocabulary';
import { getAvailableBalance } from '@/services/trading/positions';
import { useStores } from '@/stores/context';
import { decimalOrZero } from '@/utils/decimal';
import { canPlace, emptyOrder, feePrice, type SheetMarket, type SheetOrder, withTotal } from './sheet_order';
import type { AdvancedExchangeProps } from './sheet_props';

type Choice = Pick<SheetOrder, 'type' | 'side'>;

/** One order, from the first digit until it is accepted. */
export function useSheetOrder(props: AdvancedExchangeProps, { type, side }: Choice, showLimit: () => void) {
  const { accountId, instrumentId, productId, hide } = props;
  const appStore = useStores();
  const { tradingStore, userStore } = appStore;
  const [order, setOrder] = useState(() => emptyOrder(type, side));
  const [fees] = useState(() => new FeePreview<FeeQuote>());
  const known = OmsService.getInstrument(instrumentId);

  const position = userStore.accountPositions.find(
    ({ ProductSymbol }) => ProductSymbol === props.abbreviation2,
  );
  const market: SheetMarket = {
    instrument: props,
    levels: tradingStore.lvl2Data,
    pegged: peggedPrice(order.peg, props, tradingStore.trades[0]?.Price),
    balances: {
      base: decimalOrZero(props.currentBalanceValue),
      quote: decimalOrZero(getAvailableBalance(position)),
    },
  };
  /** What is drawn lags behind the engine; amounts are worked out by the newest rows. */
  const newest = () => ({ ...market, levels: tradingStore.lvl2DataHold });

  const { size, limitPrice, stopPrice } = order;
  /** What the engine is asked for the fee; nothing before there is an order. */
  const askFor = (now: SheetMarket): FeeQuote | undefined => {
    if (!known || !accountId || !decimalOrZero(size).gt(0)) return undefined;
    return {
      request: {
        ...feeQuestion(order, { accountId, instrument: known }),
        ProductId: productId,
        Amount: size,
        OrderType: type,
        MakerTaker: 'Taker',
        Price: feePrice(order, now),
        Quantity: size,
      },
    };
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is typed asks, not the moving book
  useEffect(() => {
    const quote = askFor(newest());
    if (quote) void fees.ask(quote);
    else fees.clear();
  }, [fees, known, accountId, productId, size, limitPrice, stopPrice]);

  const place = async () => {
    Keyboard.dismiss();
    if (!known || !accountId || !(await confirmOrder())) return;
    const now = order.isTotalSet ? withTotal(order, order.total, newest()) : order;
    setOrder(now); // by now the money may buy less
    if (!canPlace(now, newest())) return;
    const request = orderRequest(now, { accountId, instrument: known });
    const outcome = await sendOrder(appStore, { TimeInForce: TimeInForce.Unknown, ...request });
    if (outcome?.kind === 'over_limit') showLimit();
    if (outcome?.kind !== 'placed') return; // what was typed stays
    void readOpenOrders(appStore);
    hide();
  };
  return {
    order,
    market,
    fees,
    asked: askFor(market),
    canPlace: known !== undefined && canPlace(order, market),
    place,
    edit: (change: (order: SheetOrder, market: SheetMarket) => SheetOrder) =>
      setOrder((now) => change(now, newest())),
  };
}

type Pegs = Pick<AdvancedExchangeProps, 'buyValue' | 'sellValue'>;

function peggedPrice(peg: PegPriceType, { buyValue, sellValue }: Pegs, lastPrice = buyValue) {
  if (peg === PegPriceType.Ask) return sellValue;
  return peg === PegPriceType.Bid ? buyValue : lastPrice;
}
