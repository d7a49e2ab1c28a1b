import type { EngineMethod } from '@/config/alphapoint_config';
import type { Page } from '@/utils/newest_first';
import type { Level2Values } from './trading/book';
import type { EngineOrder, EngineTrade, OrderSideStr, OrderTypeStr } from './trading/engine_order';
import type { EnginePosition } from './trading/engine_position';
import type { EngineDepositTicket, EngineLedgerEntry, EngineWithdrawTicket } from './trading/engine_tickets';
import type { TradeValues } from './trading/trade_rows';
import type { Level1Record } from './trading_manager';

// What can be asked of the trading engine, and what it gives. Keys are written as they are sent, capitals included.
// Positions, orders, trades, tickets, ledger entries and fees are given as `engine_readers.ts` has read them.
// A method without a row takes any record and gives something unknown: add its row with the first call.

type Call<Asked extends object, Given = unknown> = { asks: Asked; gives: Given };

type Oms = { OMSId: number };
type OfAccount = Oms & { AccountId: number };
type OfInstrument = Oms & { InstrumentId: number };

/** A plain yes; a no rejects. */
type Done = { result: true };

/** The engine's own record of the person; what nothing here reads is carried along. */
export type EngineUser = {
  AccountId?: number;
  UserName?: string;
  UserId?: number;
  Use2FA?: boolean;
  [field: string]: unknown;
};

/** One of the accounts that belong to a person. */
export type EngineAccount = { AccountId: number; AccountName?: string | null };

/** `Authenticated` says how a sign-in went: a refused one is answered like any other. */
export type SignInReply = {
  Authenticated: boolean;
  /** The password was right, and the code from the authenticator is still owed. */
  Requires2FA?: boolean;
  SessionToken?: string;
  UserId?: number;
  User?: EngineUser;
  errormsg?: string | null;
};

type PasswordLogin = { UserName: string; Password: string };
type DeviceLogin = { APIKey: string; Signature: string; UserID: string; Nonce: string };

/** A new order. Which prices it has hangs on its type; amounts go as texts. */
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

/** A refused order is answered like an accepted one. Now and then there is only a text, without a status. */
export type OrderReply = { status?: 'Accepted' | 'Rejected'; errormsg?: string; OrderId?: number };

export type FeeRequest = OfInstrument & {
  AccountId: number;
  ProductId: number;
  Amount: string | number;
  /** This and the next two by name or by number. */
  OrderType: OrderTypeStr | number;
  MakerTaker: string | number;
  Side: OrderSideStr | number;
  Quantity?: string | number;
  /** The market's when it is 0 or absent. */
  Price?: string | number;
};

/** One step of a price chart. */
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
  /** Takes up a session again; with an empty token the connection is nobody's. */
  WebAuthenticateUser: Call<{ SessionToken: string }, { Authenticated?: boolean; SessionToken?: string }>;
  Logout: Call<object>;
  /** The key for an authenticator app; it counts once a right code has followed. */
  EnableGoogle2FA: Call<object, { ManualCode?: string }>;
  /** The next right code turns them off. */
  Disable2FA: Call<Oms>;
  /** Mails a link. */
  ResetPassword: Call<{ userName: string }>;

  GetUserInfo: Call<Oms & { userId?: number | string }, EngineUser>;
  GetUserPermissions: Call<{ omsId: number; userId?: number | string }, string[]>;
  /** Their ids. */
  GetUserAccounts: Call<{ omsId: number }, number[]>;
  GetAccountInfo: Call<{ omsId: number; accountId: number }, EngineAccount>;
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
  CancelOrder: Call<OfAccount & { OrderId: number }, Done>;
  GetOpenOrders: Call<OfAccount, EngineOrder[]>;
  /** The newest first. */
  GetOrderHistory: Call<OfAccount & { StartIndex?: number; limit?: number }, Page<EngineOrder>>;

  // one product's, the newest first; capitals as each method has them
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

  /** `DepositInfo` is a list of texts, as JSON. */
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
  /** A withdrawal as `sendTicket` has it, or an envelope with its text; a wrong code is answered without `result`. */
  CreateWithdrawTicket: Call<object, { result?: boolean; errormsg?: string; TFaAuthenticated?: boolean }>;
}>;

/** Keeps rows of unknown methods out of the table. */
type Known<Table extends { [Name in keyof Table]: Name extends EngineMethod ? Call<object> : never }> = Table;

export type Asks<Method extends EngineMethod> = Method extends keyof EngineCalls
  ? EngineCalls[Method]['asks']
  : object;

export type Gives<Method extends EngineMethod> = Method extends keyof EngineCalls
  ? EngineCalls[Method]['gives']
  : unknown;
