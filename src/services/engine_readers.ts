/*
 * Checks and converts what the engine sends, by name. `readRecords` is the only export: it picks a
 * reader from `READERS`, hands back refusals and payloads without a reader untouched, and replaces
 * a payload whose reader throws with `UNREADABLE`. Field readers are combined into record readers,
 * and these into lists and pages, so the readers themselves don't need to catch anything.
 */
import type { Page } from '@/utils/newest_first';
import { flag, needed, number, type Read, recordReader, text, valuesReader } from '@/utils/read_record';
import type {
  EngineCalls,
  EngineEvents,
  EngineUser,
  Gives,
  OrderReply,
  SignInReply,
  TickerValues,
  WithdrawReply,
} from './engine_calls';
import { isRefused, UNREADABLE } from './engine_request';
import { Logger } from './logger';
import { readAll, readPage } from './read_list';
import type { Level2Values } from './trading/book';
import { readOrder, readRejection, readTrade } from './trading/engine_order';
import { readPosition } from './trading/engine_position';
import { readDepositTicket, readLedgerEntry, readWithdrawTicket } from './trading/engine_tickets';
import type { TradeValues } from './trading/trade_rows';
import { readLevel1 } from './trading_manager';

// Parses the engine's replies and events as they arrive. The rest of the app can rely on their types.

const pageOf =
  <Kind>(read: Read<Kind>): Read<Page<Kind>> =>
  (payload) =>
    readPage(payload, read);

/**
 * Without `id`, `readAll` gets no field by which to tell records apart. Orders, positions and
 * level 1 records pass one, but book rows, trades and candles don't.
 */
const listOf =
  <Kind>(read: Read<Kind>, id?: keyof Kind): Read<Kind[]> =>
  (payload) =>
    readAll(payload, read, id);

const readUser = recordReader<EngineUser, 'AccountId' | 'UserName' | 'UserId' | 'Use2FA'>({
  AccountId: number,
  UserName: text,
  UserId: number,
  Use2FA: flag,
});
const readSignIn = recordReader<SignInReply>({
  // `??` replaces only a missing flag, so a real `true` or `false` stays as it is, and the field
  // is never undefined.
  Authenticated: (value) => flag(value) ?? false,
  Requires2FA: flag,
  SessionToken: text,
  UserId: number,
  // The user is optional in a sign-in reply. An empty value becomes undefined here and doesn't
  // reach `readUser`.
  User: (user) => (user ? readUser(user) : undefined),
  errormsg: text,
});

const ORDER_STATUSES = ['Accepted', 'Rejected'] as const;
const readOrderRecord = recordReader<OrderReply>({
  status: needed((value) => ORDER_STATUSES.find((status) => status === value)),
  errormsg: text,
  OrderId: number,
});

/** The engine sometimes refuses an order with plain text. Cut-off JSON and web pages don't say what happened to it. */
const readOrderReply: Read<OrderReply> = (reply) =>
  typeof reply === 'string' && /^\s*[^\s{[<]/.test(reply)
    ? { status: 'Rejected', errormsg: reply }
    : readOrderRecord(reply);

/**
 * Each field may be missing, so this reader alone doesn't prove an outcome. `readWithdrawReply`
 * and `readDone` add that check.
 */
const readWithdrawRecord = recordReader<WithdrawReply>({
  result: flag,
  errormsg: text,
  TFaAuthenticated: flag,
});

function readWithdrawReply(value: unknown): WithdrawReply {
  const reply = readWithdrawRecord(value);
  // One sign of an outcome is enough: success, an error message or a wrong code. `{}` has none and
  // throws, so a withdrawal with an unclear result isn't reported as done.
  const hasOutcome = reply.result || reply.errormsg || reply.TFaAuthenticated === false;
  if (!hasOutcome) throw new TypeError('It says neither yes nor no');
  return reply;
}

function readDone(reply: unknown): { result: true } {
  // `readRecords` returns a refusal with `result: false` before it gets here, so what fails here
  // is a reply without a usable `result`.
  if (!readWithdrawRecord(reply).result) throw new TypeError('It says neither yes nor no');
  return { result: true };
}

const readLevel2 = valuesReader<Level2Values>(0, 6, 7, 8, 9);
const readPublicTrade = valuesReader<TradeValues>(0, 1, 2, 3, 6, 8);
/**
 * Positions 0 to 5 are the six named values of a candle, from `time` to `volume`.
 */
const readTicker = valuesReader<TickerValues>(0, 1, 2, 3, 4, 5);

/** One reader for each reply and event that has a type. A missing or wrong one fails the type check. */
type Readers<Payloads> = {
  readonly [Name in keyof Payloads as unknown extends Payloads[Name] ? never : Name]: Read<Payloads[Name]>;
};
type Replies = { [Name in keyof EngineCalls]: Gives<Name> };

/**
 * Methods that share a reply format share a reader. Lists that arrive in parts use `pageOf`, and
 * those sent all at once use `listOf`.
 */
const READERS: Readers<Replies & EngineEvents> = {
  AuthenticateUser: readSignIn,
  Authenticate2FA: readSignIn,
  WebAuthenticateUser: recordReader<Replies['WebAuthenticateUser']>({
    Authenticated: flag,
    SessionToken: text,
  }),
  EnableGoogle2FA: recordReader<Replies['EnableGoogle2FA']>({ ManualCode: text }),
  GetUserInfo: readUser,
  GetUserPermissions: listOf(needed(text)),
  GetUserAccounts: listOf(needed(number)),
  GetAccountInfo: recordReader<Replies['GetAccountInfo']>({ AccountName: text }),
  GetVerificationLevelConfig: recordReader<Replies['GetVerificationLevelConfig']>({ Level: number }),
  GetAccountPositions: listOf(readPosition, 'ProductId'),
  AccountPositionEvent: readPosition,

  GetLevel1Summary: listOf(readLevel1, 'InstrumentId'),
  SubscribeLevel2: listOf(readLevel2),
  Level2UpdateEvent: listOf(readLevel2),
  SubscribeTrades: listOf(readPublicTrade),
  TradeDataUpdateEvent: listOf(readPublicTrade),
  GetTickerHistory: listOf(readTicker),
  TickerDataUpdateEvent: listOf(readTicker),

  GetOrderFee: recordReader<Replies['GetOrderFee']>({ OrderFee: number }),
  SendOrder: readOrderReply,
  CancelReplaceOrder: readOrderReply,
  NewOrderRejectEvent: readRejection,
  GetOpenOrders: listOf(readOrder, 'OrderId'),
  GetOrderHistory: pageOf(readOrder),
  OrderStateEvent: readOrder,
  GetAccountTrades: pageOf(readTrade),
  OrderTradeEvent: readTrade,

  GetDepositTickets: pageOf(readDepositTicket),
  GetWithdrawTickets: pageOf(readWithdrawTicket),
  GetAccountTransactions: pageOf(readLedgerEntry),
  GetDepositInfo: recordReader<Replies['GetDepositInfo']>({ result: flag, DepositInfo: text }),
  GetWithdrawFee: recordReader<Replies['GetWithdrawFee']>({ FeeAmount: number }),
  CreateWithdrawTicket: readWithdrawReply,
  CancelWithdraw: readDone,
};

/** Parses the payload of a reply or an event. Returns refusals as they are, and `UNREADABLE` if parsing fails. */
export function readRecords(name: string, payload: unknown): unknown {
  // The cast lets any name index the table, and the declared `undefined` forces the check below.
  // For example, `Logout` has no reader.
  const read: Read<unknown> | undefined = READERS[name as keyof typeof READERS];
  if (!read || isRefused(payload)) return payload;
  try {
    return read(payload);
  } catch (fault) {
    Logger.error('The engine sent an unreadable payload', name, fault);
    return UNREADABLE;
  }
}
