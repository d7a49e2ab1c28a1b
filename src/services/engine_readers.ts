import type { EngineEvent, EngineMethod } from '@/config/alphapoint_config';
import { eachOnce } from '@/utils/each_once';
import type { Page } from '@/utils/newest_first';
import { number, recordReader } from '@/utils/read_record';
import { isRefused } from './engine_request';
import { Logger } from './logger';
import { readPage, recordsOf } from './read_list';
import { readOrder, readTrade } from './trading/engine_order';
import { readPosition } from './trading/engine_position';
import { readDepositTicket, readLedgerEntry, readWithdrawTicket } from './trading/engine_tickets';
import { readLevel1 } from './trading_manager';

// The engine's records as they come in. Behind this their types hold, and nobody needs to look again.

type Read<Kind> = (payload: unknown) => Kind;

/** A list of which nothing can be read says nothing, and not that there is nothing. */
const pageOf =
  <Kind>(read: Read<Kind>): Read<Page<Kind>> =>
  (payload) => {
    if (!Array.isArray(payload)) throw new TypeError('It is no list');
    const page = readPage(payload, read);
    if (page.length && !page.some(Boolean)) throw new TypeError('It lists something else');
    return page;
  };

/** All there is of a kind, each once. */
const listOf =
  <Kind>(read: Read<Kind>, id: keyof Kind): Read<Kind[]> =>
  (payload) =>
    eachOnce(recordsOf(pageOf(read)(payload)), (record) => record[id]);

const READERS: { readonly [Name in EngineMethod | EngineEvent]?: Read<unknown> } = {
  GetAccountPositions: listOf(readPosition, 'ProductId'),
  AccountPositionEvent: readPosition,
  GetOpenOrders: listOf(readOrder, 'OrderId'),
  GetOrderHistory: pageOf(readOrder),
  OrderStateEvent: readOrder,
  GetAccountTrades: pageOf(readTrade),
  OrderTradeEvent: readTrade,
  GetDepositTickets: pageOf(readDepositTicket),
  GetWithdrawTickets: pageOf(readWithdrawTicket),
  GetAccountTransactions: pageOf(readLedgerEntry),
  GetOrderFee: recordReader<{ OrderFee?: number }>({ OrderFee: number }),
  GetWithdrawFee: recordReader<{ FeeAmount?: number }>({ FeeAmount: number }),
  GetLevel1Summary: listOf(readLevel1, 'InstrumentId'),
};

/** In the place of a payload that isn't what its name promises: such a reply is as good as a refusal. */
export const UNREADABLE = { result: false };

/** What a frame of this name carries, for replies and events alike. */
export function readRecords(name: string, payload: unknown): unknown {
  const read = READERS[name as keyof typeof READERS];
  if (!read || isRefused(payload)) return payload;
  try {
    return read(payload);
  } catch (fault) {
    Logger.error('The engine sent something else', name, fault);
    return UNREADABLE;
  }
}
