import type { EngineEvent, EngineMethod } from '@/config/alphapoint_config';
import type { Page } from '@/utils/list_source';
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

/**
 * Types of the requests that the app sends to the trading engine, and of the engine's replies and events. Add each new
 * method to `EngineCalls`. Otherwise, its reply has the type `unknown`.
 */

type Call<Request extends object, Reply = unknown> = { request: Request; reply: Reply };

type Oms = { OMSId: number };
type OfAccount = Oms & { AccountId: number };
type OfInstrument = Oms & { InstrumentId: number };

/** Reply that confirms success. If the engine refuses the request, the call rejects instead. */
type Done = { result: true };

/** The engine's record of the user. This type lists only the fields that the app uses. */
export type EngineUser = {
  AccountId?: number;
  UserName?: string;
  UserId?: number;
  Use2FA?: boolean;
  [field: string]: unknown;
};

/** One of the user's trading accounts. */
export type EngineAccount = { AccountId: number; AccountName?: string };

/** Reply to a sign-in. If the engine refuses the sign-in, the request still resolves, but `Authenticated` is false. */
export type SignInReply = {
  Authenticated: boolean;
  /** True if the password is right and the engine waits for a two-factor code. */
  Requires2FA?: boolean;
  SessionToken?: string;
  UserId?: number;
  User?: EngineUser;
  errormsg?: string;
};

type PasswordLogin = { UserName: string; Password: string };
type DeviceLogin = { APIKey: string; Signature: string; UserID: string; Nonce: string };

/** Payload of a new order. The order type determines which price fields are needed. Amounts are sent as strings. */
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

/** Reply to an order. If the engine refuses the order, the request still resolves, but with the status "Rejected". */
export type OrderReply = { status: 'Accepted' | 'Rejected'; errormsg?: string; OrderId?: number };

/** Reply to a withdrawal. After a wrong two-factor code, `result` is missing. */
export type WithdrawReply = { result?: boolean; errormsg?: string; TFaAuthenticated?: boolean };

export type FeeRequest = OfInstrument & {
  AccountId: number;
  ProductId: number;
  Amount: string | number;
  /** `OrderType`, `MakerTaker` and `Side` can each be a name or a number. */
  OrderType: OrderTypeStr | number;
  MakerTaker: string | number;
  Side: OrderSideStr | number;
  Quantity?: string | number;
  /** Price of the order. If it is 0 or missing, the engine uses the market price. */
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
  /** Resumes the session to which the token belongs. An empty token starts an anonymous session. */
  WebAuthenticateUser: Call<{ SessionToken: string }, { Authenticated?: boolean; SessionToken?: string }>;
  Logout: Call<object>;
  /**
   * Returns the secret key for an authenticator app. To turn two-factor codes on, then send "Authenticate2FA" with a
   * valid code.
   */
  EnableGoogle2FA: Call<object, { ManualCode?: string }>;
  /** Starts turning off two-factor codes. To complete this, send "Authenticate2FA" with a valid code. */
  Disable2FA: Call<Oms>;
  /** Sends an email with a link for setting a new password. */
  ResetPassword: Call<{ userName: string }>;

  GetUserInfo: Call<Oms & { userId?: number | string }, EngineUser>;
  GetUserPermissions: Call<{ omsId: number; userId?: number | string }, string[]>;
  /** Returns the ids of the user's accounts. */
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
  /**
   * Cancels an open order. The app ignores the reply, because the list of open orders shows whether the order was
   * cancelled.
   */
  CancelOrder: Call<OfAccount & { OrderId: number }>;
  GetOpenOrders: Call<OfAccount, EngineOrder[]>;
  /** Returns a part of the order history. The engine may list either the newest or the oldest order first. */
  GetOrderHistory: Call<OfAccount & { StartIndex?: number; limit?: number }, Page<EngineOrder>>;

  // The engine spells the same request field differently for different methods. For example, "GetAccountTransactions"
  // expects `OmsId`, but "GetAccountTrades" expects `omsId`.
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

  /** Returns deposit addresses. `DepositInfo` is a JSON string with a list of addresses. */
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
  /** Requests a withdrawal. With a two-factor code, the payload is the code plus the withdrawal as a JSON string. */
  CreateWithdrawTicket: Call<object, WithdrawReply>;
}>;

/** Payload of each event that the engine sends. */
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

/** Causes a type error if a key of `Table` isn't the name of an engine method. */
type Known<Table extends { [Name in keyof Table]: Name extends EngineMethod ? Call<object> : never }> = Table;

export type RequestOf<Method extends EngineMethod> = Method extends keyof EngineCalls
  ? EngineCalls[Method]['request']
  : object;

export type ReplyOf<Method extends EngineMethod> = Method extends keyof EngineCalls
  ? EngineCalls[Method]['reply']
  : unknown;

type ReplyMessage<Method extends EngineMethod> = {
  method: Method;
  /** Payload of the reply. Missing if the engine refused the request. */
  data?: ReplyOf<Method>;
};
type EventMessage<Event extends EngineEvent> = { method: Event; data: EngineEvents[Event] };

/** A reply or an event from the engine, as passed to listeners. Checking `method` determines the type of `data`. */
export type GatewayMessage =
  | { [Method in EngineMethod]: ReplyMessage<Method> }[EngineMethod]
  | { [Event in EngineEvent]: EventMessage<Event> }[EngineEvent];
