import { useEffect, useState } from 'react';
import { fetchOrderFee } from '@/actions/orders/fee_preview';
import { OmsService } from '@/services/oms_service';
import { toFixed } from '@/services/trading/decimals';
import { getOrderPrice } from '@/services/trading/engine_order';
import { createFeeRequest } from '@/services/trading/order_request';
import { OrderSide, OrderType, TimeInForce } from '@/services/trading/order_vocabulary';
import { getSpendable } from '@/services/trading/positions';
import { useStores } from '@/stores/context';
import { LatestReply } from '@/stores/latest_reply';
import { decimalOrZero } from '@/utils/decimal';
import type { WorkingOrder } from './replacement';

/** Returns the state of the form that replaces an open order, with the engine's fee for the new order. */
export function useReplacement(order: WorkingOrder) {
  const { accountId, accountPositions } = useStores().userStore;
  const [price, setPrice] = useState(() => toFixed(getOrderPrice(order) || ''));
  const [quantity, setQuantity] = useState(() => toFixed(order.Quantity));
  const [fee, setFee] = useState(() => toFixed(order.Fee ?? 0));
  const [timeInForce, setTimeInForce] = useState(TimeInForce.GTC);
  const [fees] = useState(() => new LatestReply());

  /**
   * Configuration of the order's market. Undefined if the market isn't configured. The order can then be viewed, but
   * not replaced.
   */
  const instrument = OmsService.getInstrument(order.Instrument);
  const spentId = order.Side === 'Buy' ? instrument?.product2Id : instrument?.product1Id;
  const spent = OmsService.getProduct(spentId);

  const { OrderType: type, Side: side } = order;
  useEffect(() => {
    if (!instrument || !decimalOrZero(quantity).gt(0)) return;
    const acceptReply = fees.startRequest();
    const entry = { type: OrderType[type], side: OrderSide[side], size: quantity };
    const request = createFeeRequest(entry, { accountId, instrument }, price);
    fetchOrderFee({ ...request, OrderType: type, Side: side }).then(
      (newFee) => newFee !== undefined && acceptReply() && setFee(newFee),
      () => undefined, // keeps the previous fee if the request fails
    );
  }, [fees, accountId, instrument, type, side, quantity, price]);

  return {
    instrument,
    spent,
    available: getSpendable(accountPositions, spentId),
    typed: { price, quantity },
    setPrice,
    setQuantity,
    fee,
    timeInForce,
    setTimeInForce,
  };
}
