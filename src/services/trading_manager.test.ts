import type { InstrumentConfig } from '@/config/web_config';
import type { MarketRow } from './market_row';
import { type Level1Record, TradingManager } from './trading_manager';

const record = (InstrumentId: number, fields: Partial<Level1Record>) =>
  ({ InstrumentId, Rolling24HrVolume: 1, LastTradedPx: 1, ...fields }) as Level1Record;

test('uses the exact middle between bid and offer as the price, or the last price if the bid or the offer is missing', () => {
  const records = [
    record(1, { BestBid: 1, BestOffer: 1.14 }),
    record(2, { BestBid: 0, BestOffer: 1.14 }),
    record(3, { BestBid: 1, BestOffer: 1.14 }),
  ];
  const instruments = [1, 2].map((instrumentId) => ({ instrumentId }) as InstrumentConfig);
  const rows = TradingManager.getMarketsFromSummary(records, instruments, [], true);
  expect(rows.map(({ instrumentId, price }) => [instrumentId, price])).toEqual([
    [1, 1.07],
    [2, 1],
  ]);
});

test('lists the favourite markets first, and sorts both groups by traded value', () => {
  const values = [10, 1000, 50, 2000];
  const records = values.map((Rolling24HrVolume, id) => record(id, { Rolling24HrVolume }));
  const instruments = values.map((_, instrumentId) => ({ instrumentId }) as InstrumentConfig);
  const toText = ({ instrumentId, isFavorite }: MarketRow) => `${instrumentId}${isFavorite ? '*' : ''}`;
  const rows = TradingManager.getMarketsFromSummary(records, instruments, [0, 2], false);
  expect(rows.map(toText)).toEqual(['2*', '0*', '3', '1']);
  expect(TradingManager.getMarketsFromInitial(rows, [1]).map(toText)).toEqual(['1*', '3', '2', '0']);
});

test('sorts markets without a price or a volume last', () => {
  const row = (instrumentId: number, rolling24HrVolume?: number, price?: number) =>
    ({ instrumentId, rolling24HrVolume, price }) as MarketRow;
  const rows = [row(1, 1, 10), row(2, undefined, 5), row(3, 1, 50), row(4, 7), row(5, 1, 30)];
  const ids = rows.sort(TradingManager.sortByVolume).map(({ instrumentId }) => instrumentId);
  expect(ids).toEqual([3, 5, 1, 2, 4]);
});

test.each([
  ['Buy', 'StopMarket', 0, 3],
  ['Sell', 'Stop', 1, -1],
  ['Short', 'ReserveOrder', 1, 10],
])(
  'converts the side "%s" and the type "%s" of an open order to the numbers %d and %d',
  (SideTitle, OrderTypeTitle, Side, OrderType) => {
    const order = { OrderId: 7, Side: SideTitle, OrderType: OrderTypeTitle };
    expect(TradingManager.convertOpenOrderAPData(order)).toEqual({
      OrderId: 7,
      Side,
      OrderType,
      SideTitle,
      OrderTypeTitle,
    });
  },
);
