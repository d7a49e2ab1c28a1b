import type { EngineEvent, EngineMethod } from '@/config/alphapoint_config';
import type { Page } from '@/utils/newest_first';
import { needed, number, type Read, recordReader } from '@/utils/read_record';
import { isRefused } from './engine_request';
import { Logger } from './logger';
import { readAll, readPage } from './read_list';
import { readOrder, readTrade } from './trading/engine_order';
import { readPosition } from './trading/engine_position';
import { readDepositTicket, readLedgerEntry, readWithdrawTicket } from './trading/engine_tickets';
import { readLevel1 } from './trading_manager';

// The engine's records as they come in. Behind this their types hold, and nobody needs to look again.

const pageOf =
  <Kind>(read: Read<Kind>): Read<Page<Kind>> =>
  (payload) =>
    readPage(payload, read);

const listOf =
  <Kind>(read: Read<Kind>, id?: keyof Kind): Read<Kind[]> =>
  (payload) =>
    readAll(payload, read, id);

const readUser = recordReader<{ AccountId?: number }>({ AccountId: number });
const readSignIn = recordReader<{ User?: object }>({ User: (user) => (user ? readUser(user) : undefined) });

const READERS: { readonly [Name in EngineMethod | EngineEvent]?: Read<unknown> } = {
  AuthenticateUser: readSignIn,
  Authenticate2FA: readSignIn,
  GetUserInfo: readUser,
  GetUserAccounts: listOf(needed(number)),
  GetVerificationLevelConfig: recordReader<{ Level?: number }>({ Level: number }),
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
