import { waitFor } from '@testing-library/react-native';
import { reaction } from 'mobx';
import type { EngineOrder } from '@/services/trading/engine_order';
import { NotificationType } from '@/stores/notification';
import { phrase } from '@/translations';
import { openScreen } from '../../../test/open_screen';
import { gatherNews } from './order_news';

const app = openScreen(() => import('./follow_orders'), { as: 'olivia' });

const [GTC, IOC] = [1, 3];
const send = async (more: object) => {
  const { accountId } = app.appStore.userStore;
  const limit = { Side: 0, OrderType: 2, TimeInForce: GTC, Quantity: '0.01' };
  const order = { OMSId: 1, AccountId: accountId, InstrumentId: 1, ...limit, ...more };
  await app.WebSocketManager.request('SendOrder', order as never);
};

const banners: string[] = [];
let isKept = false;

/** What the banners have said since the last question. */
async function told(): Promise<string[]> {
  await new Promise((done) => setTimeout(done, 500));
  return banners.splice(0).map((text) => text.replace('advanced_trading:orders.', ''));
}

beforeAll(async () => {
  const { tradingStore, utilsStore } = app.appStore;
  reaction(
    () => utilsStore.topNotification,
    (banner) => {
      if (banner) banners.push(String(banner.messageKey));
      if (!isKept) utilsStore.setTopNotification(null); // or it would keep others from being shown
    },
  );
  app.followOrders(app.appStore);
  const AccountId = app.appStore.userStore.accountId;
  await app.WebSocketManager.request('SubscribeAccountEvents', { OMSId: 1, AccountId });
  await waitFor(() => expect(tradingStore.latestOrders).toBeDefined());
});

test('an order is announced once, and what is filled of it later says so', async () => {
  await send({ LimitPrice: '128450' });
  expect(await told()).toEqual(['placed']);
  app.exchange.control.trade('BTC/CAD', 'Sell', 0.004);
  expect(await told()).toEqual(['partly_filled']);
  app.exchange.control.fillOrder('olivia');
  expect(await told()).toEqual(['filled']);
});

test.each([
  ['a part, at once or never', { TimeInForce: IOC, LimitPrice: '128520', Quantity: '0.1' }, 'rest_cancelled'],
  ['all of it, from several offers', { OrderType: 1, Quantity: '0.05' }, 'placed'],
  ['nothing, at once or never', { TimeInForce: IOC, LimitPrice: '90000' }, 'not_filled'],
])('what an order gets at once is told in one word: %s', async (_, order, word) => {
  await send(order);
  expect(await told()).toEqual([word]);
});

test('what becomes of orders while a banner is shown is told after it, by the latest word on each', async () => {
  const { utilsStore } = app.appStore;
  const placed = { type: NotificationType.successful, messageKey: phrase('Saved') };
  isKept = true;
  utilsStore.setTopNotification(placed);
  await send({ LimitPrice: '128440' });
  await send({ TimeInForce: IOC, LimitPrice: '90000' });
  expect(await told()).toEqual(['Saved']);
  app.exchange.control.fillOrder('olivia');
  expect(await told()).toEqual([]);
  isKept = false;
  utilsStore.setTopNotification(null);
  expect(await told()).toEqual(['not_filled', 'filled']);
});

test('who places an order while the banner of the last one still stands hears of it, too', async () => {
  const { utilsStore } = app.appStore;
  isKept = true;
  await send({ LimitPrice: '90000' });
  await send({ LimitPrice: '90001' });
  expect(await told()).toEqual(['placed']);
  await told();
  await send({ LimitPrice: '90002' });
  expect(await told()).toEqual([]);
  isKept = false;
  utilsStore.setTopNotification(null);
  expect(await told()).toEqual(['placed']);
  expect(await told()).toEqual([]);
});

test('what waits for an account that has left takes nothing from the one in front', async () => {
  const { userStore, utilsStore } = app.appStore;
  const { accountId } = userStore;
  isKept = true;
  utilsStore.setTopNotification({ type: NotificationType.successful, messageKey: phrase('Saved') });
  const tell = (OrderId: number) =>
    gatherNews(app.appStore, { order: { OrderId, OrderState: 'Working' } as EngineOrder });
  tell(1001);
  expect(await told()).toEqual(['Saved']);
  userStore.setAccountId(accountId + 1);
  tell(1002);
  expect(await told()).toEqual([]);
  isKept = false;
  utilsStore.setTopNotification(null);
  expect(await told()).toEqual(['placed']);
  userStore.setAccountId(accountId);
});
