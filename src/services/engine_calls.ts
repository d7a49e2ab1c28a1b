import type { EngineEvent, EngineMethod } from '@/config/alphapoint_config';
import type { Page } from '@/utils/newest_first';
import type { Level2Values } from './trading/book';
import type {
  EngineOrder,
  EngineTrade,
  OrderRejection,
  OrderSideStr,
  OrderTypeStr,
} from './trading/engine_order';
import type { EnginePosition } from './trading/engine_position';
import type { EngineDepositTicket, EngineLedgerEntry, EngineWithdrawTicket } from './trading/engine_tickets';
import type { TradeValues } from './trading/trade_rows';
import type { Level1Record } from './trading_manager';

// Types of the trading engine's requests, replies and events. Field names are the engine's own, capitals included.
// `engine_parsers.ts` parses every reply and event that has a type here. A method without a row accepts any payload
// and returns an unknown reply, so add its row together with the first call.

type Call<Request extends object, Reply = unknown> = { request: Request; reply: Reply };

type Oms = { OMSId: number };
type OfAccount = Oms & { AccountId: number };
type OfInstrument = Oms & { InstrumentId: number };

/** Confirms that the request was carried out. A refusal rejects instead. */
type Done = { result: true };

/** The engine's record of the user. Fields that the app doesn't use stay in it. */
export type EngineUser = {
  AccountId?: number;
  UserName?: string;
  UserId?: number;
  Use2FA?: boolean;
  [field: string]: unknown;
};

/** One of the user's accounts. */
export type EngineAccount = { AccountId: number; AccountName?: string };

/** A refused sign-in resolves like a successful one, with `Authenticated: false`. */
export type SignInReply = {
  Authenticated: boolean;
  /** The password is right, and the engine waits for a two-factor code. */
  Requires2FA?: boolean;
  SessionToken?: string;
  UserId?: number;
  User?: EngineUser;
  errormsg?: string;
};

type PasswordLogin = { UserName: string; Password: string };
type DeviceLogin = { APIKey: string; Signature: string; UserID: string; Nonce: string };

/** A new order. Its type decides which prices it has. Amounts are sent as text. */
export type OrderRequest = OfInstrument & {
  AccountId: number;
  ClientOrderId?: number;
  OrderIdOCO?: number;
  Side: number;
  OrderType: number;
  TimeInForce?: number;
  Quantity: string;
  UseDisplayQuantity?: boolean;
  DisplayQuantity?: string | number;
  LimitPrice?: string;
  StopPrice?: string;
  TrailingAmount?: string;
  LimitOffset?: string;
  PegPriceType?: number;
};

/** A refused order resolves like an accepted one, with the status "Rejected". */
export type OrderReply = { status: 'Accepted' | 'Rejected'; errormsg?: string; OrderId?: number };

/** A wrong two-factor code is reported without `result`. */
export type WithdrawReply = { result?: boolean; errormsg?: string; TFaAuthenticated?: boolean };

export type FeeRequest = OfInstrument & {
  AccountId: number;
  ProductId: number;
  Amount: string | number;
  /** `OrderType`, `MakerTaker` and `Side` can be names or numbers. */
  OrderType: OrderTypeStr | number;
  MakerTaker: string | number;
  Side: OrderSideStr | number;
  Quantity?: string | number;
  /** The engine uses the market price if this is 0 or absent. */
  Price?: string | number;
};

/** One candle of a price chart. */
export type TickerValues = readonly [
  time: number,
  high: number,
  low: number,
  open: number,
  close: number,
  volume: number,
  ...more: number[],
];

type TicketPage = {
  OmsId: number;
  accountId: number;
  startIndex: number;
  limit: number;
  productId: number;
};

export type EngineCalls = Known<{
  AuthenticateUser: Call<PasswordLogin | DeviceLogin, SignInReply>;
  Authenticate2FA: Call<{ Code: string }, SignInReply>;
  /** Resumes a session. With an empty token, the connection is anonymous. */
  WebAuthenticateUser: Call<{ SessionToken: string }, { Authenticated?: boolean; SessionToken?: string }>;
  Logout: Call<object>;
  /** Returns the key for an authenticator app. "Authenticate2FA" with a valid code then turns two-factor codes on. */
  EnableGoogle2FA: Call<object, { ManualCode?: string }>;
  /** "Authenticate2FA" with a valid code then turns two-factor codes off. */
  Disable2FA: Call<Oms>;
  /** Sends an email with a link for setting a new password. */
  ResetPassword: Call<{ userName: string }>;

  GetUserInfo: Call<Oms & { userId?: number | string }, EngineUser>;
  GetUserPermissions: Call<{ omsId: number; userId?: number | string }, string[]>;
  /** Returns account ids. */
  GetUserAccounts: Call<{ omsId: number }, number[]>;
  GetAccountInfo: Call<{ omsId: number; accountId: number }, Pick<EngineAccount, 'AccountName'>>;
  GetVerificationLevelConfig: Call<OfAccount, { Level?: number }>;
  GetAccountPositions: Call<Oms & { accountId: number }, EnginePosition[]>;
  SubscribeAccountEvents: Call<OfAccount>;

  GetLevel1Summary: Call<Oms, Level1Record[]>;
  SubscribeLevel1: Call<OfInstrument>;
  UnsubscribeLevel1: Call<OfInstrument>;
  SubscribeLevel2: Call<OfInstrument & { Depth: number }, Level2Values[]>;
  UnsubscribeLevel2: Call<OfInstrument>;
  SubscribeTrades: Call<OfInstrument & { IncludeLastCount: number }, TradeValues[]>;
  UnsubscribeTrades: Call<OfInstrument>;
  SubscribeTicker: Call<OfInstrument & { Interval: number; IncludeLastCount: number }>;
  UnsubscribeTicker: Call<OfInstrument>;
  GetTickerHistory: Call<
    OfInstrument & { Interval: number; FromDate: string; ToDate: string },
    TickerValues[]
  >;

  GetOrderFee: Call<FeeRequest, { OrderFee?: number }>;
  SendOrder: Call<OrderRequest, OrderReply>;
  CancelReplaceOrder: Call<OrderRequest & { OrderIdToReplace: number }, OrderReply>;
  /** The reply isn't used. The open orders show whether the order was cancelled. */
  CancelOrder: Call<OfAccount & { OrderId: number }>;
  GetOpenOrders: Call<OfAccount, EngineOrder[]>;
  /** The engine doesn't say whether the newest or the oldest order comes first. */
  GetOrderHistory: Call<OfAccount & { StartIndex?: number; limit?: number }, Page<EngineOrder>>;

  // These list the records of one product. Each method spells its fields differently.
  GetDepositTickets: Call<TicketPage & { operatorId: number }, Page<EngineDepositTicket>>;
  GetWithdrawTickets: Call<TicketPage, Page<EngineWithdrawTicket>>;
  GetAccountTransactions: Call<
    { OmsId: number; accountId: number; startIndex: number; depth: number; productId: number },
    Page<EngineLedgerEntry>
  >;
  GetAccountTrades: Call<
    { omsId: number; accountId: number; ProductId: number; startIndex: number; depth: number },
    Page<EngineTrade>
  >;
  CancelWithdraw: Call<{ AccountId: number; OMSId: number; UserId?: number; RequestCode: string }, Done>;

  /** `DepositInfo` is a JSON list of addresses. */
  GetDepositInfo: Call<
    {
      AccountId: number;
      OMSId: number;
      ProductId: number;
      GenerateNewKey: boolean;
      AccountProviderId: number;
    },
    { result?: boolean; DepositInfo?: string }
  >;
  GetWithdrawFee: Call<
    { Amount?: string; AccountId: number; OMSId: number; ProductId: number; AccountProviderId?: number },
    { FeeAmount?: number }
  >;
  /** Takes a withdrawal, or an envelope with a two-factor code and the withdrawal as JSON. */
  CreateWithdrawTicket: Call<object, WithdrawReply>;
}>;

/** Payloads of the events that the engine sends by itself. */
export type EngineEvents = {
  Level1UpdateEvent: unknown;
  Level2UpdateEvent: Level2Values[];
  TradeDataUpdateEvent: TradeValues[];
  TickerDataUpdateEvent: TickerValues[];
  OrderStateEvent: EngineOrder;
  OrderTradeEvent: EngineTrade;
  AccountPositionEvent: EnginePosition;
  NewOrderRejectEvent: OrderRejection;
};

/** Rejects rows for methods that the engine doesn't have. */
type Known<Table extends { [Name in keyof Table]: Name extends EngineMethod ? Call<object> : never }> = Table;

export type RequestOf<Method extends EngineMethod> = Method extends keyof EngineCalls
  ? EngineCalls[Method]['request']
  : object;

export type ReplyOf<Method extends EngineMethod> = Method extends keyof EngineCalls
  ? EngineCalls[Method]['reply']
  : unknown;

type ReplyMessage<Method extends EngineMethod> = {
  method: Method;
  /** Absent if the engine refused the request. */
  data?: ReplyOf<Method>;
};
type EventMessage<Event extends EngineEvent> = { method: Event; data: EngineEvents[Event] };

/** A reply or an event, as listeners receive it. Compare `method` to know the type of `data`. */
export type GatewayMessage =
  | { [Method in EngineMethod]: ReplyMessage<Method> }[EngineMethod]
  | { [Event in EngineEvent]: EventMessage<Event> }[EngineEvent];
