import { when } from 'mobx';
import { transformLvl2 } from '@/services/trading/book';
import { WebSocketManager } from '@/services/web_socket_manager';
import { openScreen } from '../../test/open_screen';
import { appStore } from '.';

openScreen({ as: 'olivia' });

test('shows the new balances after a market order, without loading them again', async () => {
  const { tradingStore, userStore } = appStore;
  const { accountId } = userStore;
  const amount = (symbol: string) =>
    Number(userStore.accountPositions.find(({ ProductSymbol }) => ProductSymbol === symbol)?.Amount);
  userStore.getAccountPosition(accountId);
  await when(() => userStore.accountPositions.length > 0);
  const [bitcoins, dollars] = [amount('BTC'), amount('CAD')];

  const market = { OMSId: 1, InstrumentId: 1 };
  await WebSocketManager.request('SubscribeAccountEvents', { OMSId: 1, AccountId: accountId });
  const rows = await WebSocketManager.request('SubscribeLevel2', { ...market, Depth: 50 });
  tradingStore.setLvl2Data(transformLvl2(rows));
  const bestOffer = Math.min(
    ...tradingStore.lvl2Data.filter((row) => row.Side === 1).map((row) => row.Price),
  );

  const order = { ...market, AccountId: accountId, Side: 0, OrderType: 1, Quantity: '0.001' };
  expect(await WebSocketManager.request('SendOrder', order)).toMatchObject({ status: 'Accepted' });
  await when(() => amount('BTC') !== bitcoins && amount('CAD') !== dollars);
  expect(amount('BTC')).toBeCloseTo(bitcoins + 0.001 * 0.998, 8); // the exchange deducts its fee
  expect(amount('CAD')).toBeCloseTo(dollars - 0.001 * bestOffer, 8);
});
