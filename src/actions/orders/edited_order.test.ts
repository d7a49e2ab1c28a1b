import type { SizedOrder } from '@/services/trading/engine_order';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { getDisplayQuantity, replaceOrder } from './edited_order';

const app = openScreen({ as: 'ethan' });

test.each<[string, shown: number, open: number, changed: string, string | undefined]>([
  ['keeps a part of a reserve order hidden', 0.5, 2, '3', '0.5'],
  ['hides no part of a fully visible order', 2, 2, '3', undefined],
  ['hides no part if the order becomes smaller than its visible part', 0.5, 2, '0.5', undefined],
])('when the user changes an open order, the app %s', (_, DisplayQuantity, Quantity, changed, expected) => {
  const stored = { DisplayQuantity, Quantity } as SizedOrder;
  expect(getDisplayQuantity(stored, { Quantity: changed })?.DisplayQuantity).toBe(expected);
});

test.each([
  [
    'the exchange refuses to list the open orders',
    () => app.exchange.control.refuse('GetOpenOrders', 'Too many requests'),
    ['This order could not be edited', 'Too many requests'],
  ],
  [
    'the connection is lost',
    () => {
      app.exchange.control.silence('GetOpenOrders');
      setTimeout(() => app.exchange.control.dropSockets(), 200);
    },
    ['No connection', 'Your order was not sent. Please try again once you are connected.'],
  ],
])("says why an edited order can't be sent: %s", async (_, interrupt, expected) => {
  interrupt();
  const order = { OMSId: 1, AccountId: appStore.userStore.accountId, InstrumentId: 1 };
  const changes = { Side: 0, OrderType: 2, Quantity: '0.1', LimitPrice: '50000' };
  const edited = { stored: { OrderId: 1, Quantity: 0.1 } as SizedOrder, price: 50_000 };
  expect(await replaceOrder(appStore, edited, { ...order, ...changes })).toEqual({ kind: 'not_sent' });
  expect(app.alert.mock.calls).toEqual([[...expected, expect.anything()]]);
});
