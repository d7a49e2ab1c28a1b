/*
 * Converts raw engine payloads to typed values. `parsePayload` looks up the parser for a method or
 * event name in `PARSERS`, whose entries are built from record, tuple, list and page helpers. A
 * parser throws if it can't make sense of a payload, and `parsePayload` turns this into
 * `INVALID_PAYLOAD`, which makes a waiting request reject. Refusals and payloads without a parser
 * skip parsing.
 */
import type { Page } from '@/utils/list_source';
import {
  flag,
  number,
  type Parser,
  recordParser,
  required,
  requiredNumber,
  text,
  tupleParser,
} from '@/utils/parse_record';
import type {
  EngineCalls,
  EngineEvents,
  EngineUser,
  OrderReply,
  ReplyOf,
  SignInReply,
  TickerValues,
  WithdrawReply,
} from './engine_calls';
import { INVALID_PAYLOAD, isRefused } from './engine_request';
import { Logger } from './logger';
import { parseAll, parsePage } from './parse_list';
import { parseReason } from './parse_reason';
import type { Level2Values } from './trading/book';
import { parseOrder, parseRejection, parseTrade } from './trading/engine_order';
import { parsePosition } from './trading/engine_position';
import { parseDepositTicket, parseLedgerEntry, parseWithdrawTicket } from './trading/engine_tickets';
import type { TradeValues } from './trading/trade_rows';
import { parseLevel1 } from './trading_manager';

// Parses the engine's replies and events when they arrive, so that the rest of the app can rely on their types.

const pageOf =
  <Kind>(parse: Parser<Kind>): Parser<Page<Kind>> =>
  (payload) =>
    parsePage(payload, parse);

/**
 * `id` names the field that identifies a record, so that repeats can be dropped. Paged replies use
 * `pageOf` instead, which keeps a place for each invalid record.
 */
const listOf =
  <Kind>(parse: Parser<Kind>, id?: keyof Kind): Parser<Kind[]> =>
  (payload) =>
    parseAll(payload, parse, id);

/**
 * `EngineUser` has an index signature, so the parsed keys must be named here. `keyof` alone would
 * allow any string.
 */
const parseUser = recordParser<EngineUser, 'AccountId' | 'UserName' | 'UserId' | 'Use2FA'>({
  AccountId: number,
  UserName: text,
  UserId: number,
  Use2FA: flag,
});
const parseSignIn = recordParser<SignInReply>({
  // A missing `Authenticated` counts as false, so an incomplete reply can't pass as a successful
  // sign-in.
  Authenticated: (value) => flag(value) ?? false,
  Requires2FA: flag,
  SessionToken: text,
  UserId: number,
  User: (user) => (user ? parseUser(user) : undefined),
  errormsg: parseReason,
});

const ORDER_STATUSES = ['Accepted', 'Rejected'] as const;
/**
 * The status must match exactly. With `accepted` or no status, parsing fails, because the fate of
 * the order is then unknown.
 */
const parseOrderRecord = recordParser<OrderReply>({
  status: required((value) => ORDER_STATUSES.find((status) => status === value)),
  errormsg: parseReason,
  OrderId: number,
});

/**
 * Parses the reply to an order. If the reply is plain text, the engine has refused the order, and the text is the
 * reason. Incomplete JSON and web pages are invalid replies, because they don't show whether the order was placed.
 */
const parseOrderReply: Parser<OrderReply> = (reply) =>
  typeof reply === 'string' && /^\s*[^\s{[<]/.test(reply)
    ? { status: 'Rejected', errormsg: parseReason(reply) }
    : parseOrderRecord(reply);

const parseWithdrawRecord = recordParser<WithdrawReply>({
  result: flag,
  errormsg: parseReason,
  TFaAuthenticated: flag,
});

function parseWithdrawReply(value: unknown): WithdrawReply {
  const reply = parseWithdrawRecord(value);
  // `{ TFaAuthenticated: false }` is an outcome, namely a wrong code. `{ TFaAuthenticated: true }`
  // alone isn't, because it doesn't show whether the withdrawal was created. The strict comparison
  // keeps a missing field from counting as a wrong code.
  const hasOutcome = reply.result || reply.errormsg || reply.TFaAuthenticated === false;
  if (!hasOutcome) throw new TypeError('The reply has no result');
  return reply;
}

function parseDone(reply: unknown): { result: true } {
  if (!parseWithdrawRecord(reply).result) throw new TypeError('The reply has no result');
  return { result: true };
}

/**
 * The numbers are the positions that a row must have. For example, `[1, 2, 3]` has no position 6,
 * so it is invalid.
 */
const parseLevel2 = tupleParser<Level2Values>(0, 6, 7, 8, 9);
const parsePublicTrade = tupleParser<TradeValues>(0, 1, 2, 3, 6, 8);
const parseTicker = tupleParser<TickerValues>(0, 1, 2, 3, 4, 5);

/**
 * A table with one parser for each engine reply and event that has a TypeScript type. A missing parser is a type error.
 */
type Parsers<Payloads> = {
  /**
   * `unknown extends T` holds if `T` is `unknown`, so names with an untyped payload, such as
   * `Logout`, drop out of the table.
   */
  readonly [Name in keyof Payloads as unknown extends Payloads[Name] ? never : Name]: Parser<Payloads[Name]>;
};
type Replies = { [Name in keyof EngineCalls]: ReplyOf<Name> };

const PARSERS: Parsers<Replies & EngineEvents> = {
  AuthenticateUser: parseSignIn,
  Authenticate2FA: parseSignIn,
  WebAuthenticateUser: recordParser<Replies['WebAuthenticateUser']>({
    Authenticated: flag,
    SessionToken: text,
  }),
  EnableGoogle2FA: recordParser<Replies['EnableGoogle2FA']>({ ManualCode: text }),
  GetUserInfo: parseUser,
  GetUserPermissions: listOf(required(text)),
  GetUserAccounts: listOf(requiredNumber),
  GetAccountInfo: recordParser<Replies['GetAccountInfo']>({ AccountName: text }),
  GetVerificationLevelConfig: recordParser<Replies['GetVerificationLevelConfig']>({ Level: number }),
  GetAccountPositions: listOf(parsePosition, 'ProductId'),
  AccountPositionEvent: parsePosition,

  GetLevel1Summary: listOf(parseLevel1, 'InstrumentId'),
  SubscribeLevel2: listOf(parseLevel2),
  Level2UpdateEvent: listOf(parseLevel2),
  SubscribeTrades: listOf(parsePublicTrade),
  TradeDataUpdateEvent: listOf(parsePublicTrade),
  GetTickerHistory: listOf(parseTicker),
  TickerDataUpdateEvent: listOf(parseTicker),

  GetOrderFee: recordParser<Replies['GetOrderFee']>({ OrderFee: number }),
  SendOrder: parseOrderReply,
  CancelReplaceOrder: parseOrderReply,
  NewOrderRejectEvent: parseRejection,
  GetOpenOrders: listOf(parseOrder, 'OrderId'),
  GetOrderHistory: pageOf(parseOrder),
  OrderStateEvent: parseOrder,
  GetAccountTrades: pageOf(parseTrade),
  OrderTradeEvent: parseTrade,

  GetDepositTickets: pageOf(parseDepositTicket),
  GetWithdrawTickets: pageOf(parseWithdrawTicket),
  GetAccountTransactions: pageOf(parseLedgerEntry),
  GetDepositInfo: recordParser<Replies['GetDepositInfo']>({ result: flag, DepositInfo: text }),
  GetWithdrawFee: recordParser<Replies['GetWithdrawFee']>({ FeeAmount: number }),
  CreateWithdrawTicket: parseWithdrawReply,
  CancelWithdraw: parseDone,
};

/** Parses the payload of a reply or an event. Returns refusals unchanged, and `INVALID_PAYLOAD` if parsing fails. */
export function parsePayload(name: string, payload: unknown): unknown {
  const parse: Parser<unknown> | undefined = PARSERS[name as keyof typeof PARSERS];
  // Refusals must be caught before parsing. Otherwise, `Endpoint Not Found` in reply to
  // `SendOrder` would pass as a plain text rejection of the order, and the request would resolve
  // instead of reject.
  if (!parse || isRefused(payload)) return payload;
  try {
    return parse(payload);
  } catch (error) {
    Logger.error('The engine sent an invalid payload', name, error);
    // `EngineRequest.settle` compares with this very object to mark the request as lost, so a copy
    // wouldn't do.
    return INVALID_PAYLOAD;
  }
}
