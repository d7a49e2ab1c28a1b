import { waitFor } from '@testing-library/react-native';
import { reaction } from 'mobx';
import { followOrders } from '@/actions/orders/follow_orders';
import type { EngineOrder } from '@/services/trading/engine_order';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { phrase } from '@/translations';
import { openScreen } from '../../test/open_screen';
import { pause } from '../../test/pause';
import { NotificationType } from './notification';

const app = openScreen({ as: 'olivia' });

const [GTC, IOC] = [1, 3];
const LTC_CAD = 5;
const send = async (more: object, method: 'SendOrder' | 'CancelReplaceOrder' = 'SendOrder') => {
  const { accountId } = appStore.userStore;
  const limit = { Side: 0, OrderType: 2, TimeInForce: GTC, Quantity: '0.01' };
  const order = { OMSId: 1, AccountId: accountId, InstrumentId: 1, ...limit, ...more };
  await WebSocketManager.request(method, order as never);
};

const banners: string[] = [];
/** True while the test keeps the visible banner open, so that no other banner can appear. */
let isBannerKept = false;

/** Returns the text of all banners that have appeared since the last call. */
async function newBanners(): Promise<string[]> {
  await pause(500);
  return banners.splice(0).map((text) => text.replace('advanced_trading:orders.', ''));
}

beforeAll(async () => {
  const { tradingStore, utilsStore } = appStore;
  reaction(
    () => utilsStore.topNotification,
    (banner) => {
      if (banner) banners.push(String(banner.messageKey));
      if (!isBannerKept) utilsStore.setTopNotification(null);
    },
  );
  followOrders(appStore);
  await waitFor(() => expect(tradingStore.latestOrders).toBeDefined());
});

test('announces a new order once, and then each time that a part of it is filled', async () => {
  await send({ LimitPrice: '128450' });
  expect(await newBanners()).toEqual(['placed']);
  app.exchange.control.trade('BTC/CAD', 'Sell', 0.004);
  expect(await newBanners()).toEqual(['partly_filled']);
  app.exchange.control.fillOrder('olivia');
  expect(await newBanners()).toEqual(['filled']);
});

test.each([
  [
    'immediate-or-cancel order, partly filled',
    { TimeInForce: IOC, LimitPrice: '128520', Quantity: '0.1' },
    'rest_cancelled',
  ],
  ['market order, filled by several offers', { OrderType: 1, Quantity: '0.05' }, 'placed'],
  ['immediate-or-cancel order, not filled', { TimeInForce: IOC, LimitPrice: '90000' }, 'not_filled'],
])('shows one banner for an order that is completed immediately: %s', async (_, order, text) => {
  await send(order);
  expect(await newBanners()).toEqual([text]);
});

test.each([
  ['not filled', '101', 'edited'],
  ['partly filled', '142.9', 'edited_partly_filled'],
  ['completely filled', '150', 'edited_filled'],
])('says whether a change to an order has filled it at once: %s', async (_, LimitPrice, text) => {
  const order = { InstrumentId: LTC_CAD, Quantity: '30' };
  await send({ ...order, LimitPrice: '100' });
  await newBanners();
  const [open] = appStore.tradingStore.openOrders;
  await send({ ...order, LimitPrice, OrderIdToReplace: open?.OrderId }, 'CancelReplaceOrder');
  expect(await newBanners()).toEqual([text]);
  if (text !== 'edited_filled') app.exchange.control.cancelOrder('olivia');
});

test('queues new banners while a banner is visible, and keeps only the latest one for each order', async () => {
  const { utilsStore } = appStore;
  const placed = { type: NotificationType.successful, messageKey: phrase('Saved') };
  isBannerKept = true;
  utilsStore.setTopNotification(placed);
  await send({ LimitPrice: '128440' });
  await send({ TimeInForce: IOC, LimitPrice: '90000' });
  expect(await newBanners()).toEqual(['Saved']);
  app.exchange.control.fillOrder('olivia');
  expect(await newBanners()).toEqual([]);
  isBannerKept = false;
  utilsStore.setTopNotification(null);
  expect(await newBanners()).toEqual(['not_filled', 'filled']);
});

test('shows the banner of a new order after the visible banner of an earlier order', async () => {
  const { utilsStore } = appStore;
  isBannerKept = true;
  await send({ LimitPrice: '90000' });
  await send({ LimitPrice: '90001' });
  expect(await newBanners()).toEqual(['placed']);
  await newBanners();
  await send({ LimitPrice: '90002' });
  expect(await newBanners()).toEqual([]);
  isBannerKept = false;
  utilsStore.setTopNotification(null);
  expect(await newBanners()).toEqual(['placed']);
  expect(await newBanners()).toEqual([]);
});

test('discards queued banners when the user switches to another account', async () => {
  const { userStore, utilsStore } = appStore;
  const { accountId } = userStore;
  isBannerKept = true;
  utilsStore.setTopNotification({ type: NotificationType.successful, messageKey: phrase('Saved') });
  const placeOrder = (OrderId: number) =>
    appStore.orderBanners.add({ order: { OrderId, OrderState: 'Working' } as EngineOrder });
  placeOrder(1001);
  expect(await newBanners()).toEqual(['Saved']);
  userStore.setAccountId(accountId + 1);
  placeOrder(1002);
  expect(await newBanners()).toEqual([]);
  isBannerKept = false;
  utilsStore.setTopNotification(null);
  expect(await newBanners()).toEqual(['placed']);
  userStore.setAccountId(accountId);
});

test('hides the banner of an order when the user switches to another account', async () => {
  const { userStore, utilsStore } = appStore;
  const { accountId } = userStore;
  isBannerKept = true;
  await send({ LimitPrice: '90003' });
  expect(await newBanners()).toEqual(['placed']);
  userStore.setAccountId(accountId + 1);
  expect(utilsStore.topNotification).toBeNull();
  isBannerKept = false;
  userStore.setAccountId(accountId);
});
