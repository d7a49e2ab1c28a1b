/*
 * Checks the functions behind the tables of the trading and wallet screens: converting trades,
 * parsing deposit keys, sorting orders and merging groups of activities. Everything is called
 * through `StatsService`, so the tests also cover the names under which it exports these
 * functions.
 */
import { CryptoAddressType } from '../crypto_address';
import { StatsService } from './stats_service';
import { OrdersTableSortDirection, OrderTableColumn } from './table_sorts';

const { Ascending, Descending } = OrdersTableSortDirection;
const { Segwit, Legacy } = CryptoAddressType;

test('converts public trades and sorts them, latest first', () => {
  // Quantities and prices may arrive as text and must become numbers. The null entry is skipped.
  const trades = StatsService.convertTrades([
    [7, 1, '0.5', '100.5', 1, 2, 3, 0, 0, 0],
    null,
    [9, 1, 1, 101, 1, 2, 3, 0, 1, 1],
  ]);
  expect(trades.map(({ TradeId, IsBlockTrade }) => [TradeId, IsBlockTrade])).toEqual([
    [9, true],
    [7, false],
  ]);
  expect(trades[1]).toMatchObject({ Quantity: 0.5, Price: 100.5 });
  expect(StatsService.convertTrades(undefined)).toEqual([]);
});

test.each([
  ['A:B', Segwit, 'B'],
  ['A:B', Legacy, 'A'],
  ['A', Legacy, 'A'],
  ['A', Segwit, ''],
  ['A:B:C', Legacy, ''],
  ['', Legacy, ''],
])('parses the deposit key "%s" and returns its %s address: "%s"', (key, type, address) => {
  // The list of formats tells which part of the key is which: the first part is the legacy
  // address, the second the Segwit one.
  expect(StatsService.parseCryptoAddress(key, type, ['LEGACY', 'SEGWIT'])).toBe(address);
});

/**
 * The prices are text, so comparing them as such would put "9" above "100". The dates mix text and
 * milliseconds.
 */
const orders = [
  { id: 'a', Price: '9', Side: 'Buy', ReceiveTime: '2024-01-02' },
  { id: 'b', Price: '100', Side: 'Sell', ReceiveTime: Date.UTC(2024, 0, 3) },
  { id: 'c', Price: 'x', Side: 'Buy', ReceiveTime: '2023-05-05' },
];

test.each([
  ['a number, with invalid values last', OrderTableColumn.Price, undefined, 'bac'],
  ['a number in ascending order', OrderTableColumn.Price, Ascending, 'cab'],
  ['text, with equal values in their original order', OrderTableColumn.Type, Descending, 'bac'],
  ['a date', OrderTableColumn.Time, Descending, 'bac'],
  ['an unknown column', OrderTableColumn.Edit, Ascending, 'cba'],
])('sorts open orders by %s', (_, sortBy, direction, ids) => {
  const sorted = StatsService.sortOpenOrders(orders, { sortBy, direction });
  expect(sorted.map(({ id }) => id).join('')).toBe(ids);
  // Without a sort, the same array comes back, hence `toBe`.
  expect(StatsService.sortOpenOrders(orders)).toBe(orders);
});

test('joins a group of activities that begins in one part of the list and continues in the next', () => {
  const { mergeActivitiesOrTransactions: merge, convertActivityListOrTransactionsListToArray: all } =
    StatsService;
  // Group 2 ends the first list and begins the second, so its entries are joined in that order.
  const merged = merge(
    [
      ['1', ['a']],
      ['2', ['b']],
    ],
    [
      ['2', ['c']],
      ['3', ['d']],
    ],
  );
  expect(merged).toEqual([
    ['1', ['a']],
    ['2', ['b', 'c']],
    ['3', ['d']],
  ]);
  expect(all(merged)).toEqual(['a', 'b', 'c', 'd']);
  expect(merge([], merged)).toEqual([]);
});
