import type { InstrumentConfig } from '@/config/web_config';
import { type Level1Record, TradingManager } from './trading_manager';

const record = (InstrumentId: number, fields: Partial<Level1Record>) =>
  ({ InstrumentId, Rolling24HrVolume: 1, LastTradedPx: 1, ...fields }) as Level1Record;

test('the price halfway is exact, and the last trade stands in where one side is empty', () => {
  const records = [
    record(1, { BestBid: 1, BestOffer: 1.14 }),
    record(2, { BestBid: 0, BestOffer: 1.14 }),
    record(3, { BestBid: 1, BestOffer: 1.14 }),
  ];
  const instruments = [1, 2].map((instrumentId) => ({ instrumentId }) as InstrumentConfig);
  const rows = TradingManager.getMarketsFromSummary(records, instruments, [2], true);
  expect(rows.map(({ instrumentId, price }) => [instrumentId, price])).toEqual([
    [2, 1],
    [1, 1.07],
  ]);
});
