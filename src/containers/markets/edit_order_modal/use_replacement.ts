import { useEffect, useState } from 'react';
import { QOVA_CONFIG } from '@/config/qova_config';
import { OmsService } from '@/services/oms_service';
import { toFixed } from '@/services/trading/decimals';
import { TimeInForce } from '@/services/trading/order_vocabulary';
import { getAvailableBalance } from '@/services/trading/positions';
import { WebSocketManager } from '@/services/web_socket_manager';
import { useStores } from '@/stores/context';
import { LatestReply } from '@/stores/latest_reply';
import { decimalOrZero } from '@/utils/decimal';
import { priceOf, type WorkingOrder } from './replacement';

/** What is typed over a working order, and the engine's fee for it. */
export function useReplacement(order: WorkingOrder) {
  const { accountId, accountPositions } = useStores().userStore;
  const [price, setPrice] = useState(() => toFixed(priceOf(order) || ''));
  const [quantity, setQuantity] = useState(() => toFixed(order.Quantity));
  const [fee, setFee] = useState(() => toFixed(order.Fee ?? 0));
  const [timeInForce, setTimeInForce] = useState(TimeInForce.GTC);
  const [fees] = useState(() => new LatestReply());

  /** An order of an unknown market can be looked at, not replaced. */
  const instrument = OmsService.getInstrument(order.Instrument ?? order.InstrumentId);
  const spentId = order.Side === 'Buy' ? instrument?.product2Id : instrument?.product1Id;
  const spent = OmsService.getProduct(spentId);
  const position = accountPositions.findLast(({ ProductId }) => ProductId === spentId);

  const { OrderType, Side } = order;
  const InstrumentId = instrument?.instrumentId;
  useEffect(() => {
    if (InstrumentId === undefined || spentId === undefined || !decimalOrZero(quantity).gt(0)) return;
    const counts = fees.ask();
    WebSocketManager.request('GetOrderFee', {
      OMSId: QOVA_CONFIG.apConfig.omsId,
      AccountId: accountId,
      InstrumentId,
      ProductId: spentId,
      Amount: quantity,
      OrderType,
      MakerTaker: 'Taker',
      Side,
      Quantity: quantity,
      Price: price,
    }).then(
      ({ OrderFee }) => OrderFee !== undefined && counts() && setFee(toFixed(OrderFee)),
      () => undefined, // the last one stays
    );
  }, [fees, accountId, InstrumentId, spentId, OrderType, Side, quantity, price]);

  return {
    instrument,
    spent,
    available: getAvailableBalance(position),
    typed: { price, quantity },
    setPrice,
    setQuantity,
    fee,
    timeInForce,
    setTimeInForce,
  };
}
