import type { Exchange } from 'local_exchange/server';

/** Makes the exchange process orders without sending replies or events about them. */
export const silenceOrders = ({ control }: Exchange) => {
  for (const name of ['SendOrder', 'CancelReplaceOrder', 'OrderStateEvent', 'OrderTradeEvent'])
    control.silence(name);
};
