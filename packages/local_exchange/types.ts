import type { IncomingHttpHeaders } from 'node:http';
import type { UserProfile } from '@/api/records/user';
import type { Accounts } from './engine/accounts';
import type { MatchingEngine, Reports } from './engine/matching';
import type { Order, Trade } from './engine/order';
import type { Payload } from './gateway/payload';
import type { MarketMaker } from './market/market_maker';
import type { PriceCurves } from './market/price_curves';
import type { RouteName } from './routes';
import type { Switches } from './switches';
import type { Market, WebConfig } from './web_config';

/** State of the whole exchange. Created at each start and passed to every handler. */
export interface World {
  /** Returns the time in ms since 1970. Tests can pass their own clock. */
  now: () => number;
  /** Returns a random number from 0 to 1. The sequence is the same at each start. */
  random: () => number;
  /** Prints a line in the terminal in which the exchange was started. */
  log: (line: string) => void;
  config: WebConfig;
  markets: Market[];
  users: User[];
  /** Balances and holds. Every change of a balance goes through this object, which informs the account's owner. */
  accounts: Accounts;
  engine: MatchingEngine;
  prices: PriceCurves;
  marketMaker: MarketMaker;
  feed: Feed;
  sessions: Set<Session>;
  switches: Switches;
  /** Mails and text messages that a real exchange would have sent, oldest first. See `sendMail`. */
  mails: Mail[];
  /** Data of the exchange's areas by name. See `getRecords`. */
  records: Map<string, unknown>;
}

/** Publishes events to subscribed sockets, and stores the history that clients can request. */
export interface Feed extends Reports {
  position(accountId: number, productId: number): void;
  /** Returns a market's latest trades, newest first. */
  getRecentTrades(instrumentId: number): Trade[];
  /** Returns all orders that an account has ever sent, newest first. */
  getOrderHistory(accountId: number): Order[];
  /** Returns an order book's rows for a new subscriber. Later updates refer to them. */
  getBookRows(instrumentId: number, depth: number): unknown[];
  /** Sends all buffered events immediately. */
  flush(): void;
}

export interface User {
  userId: number;
  userName: string;
  email: string;
  password: string;
  /** The first account is the one that opens after signing in. */
  accountIds: number[];
  emailVerified: boolean;
  closed: boolean;
  /** Base32 secret for an authenticator app. Codes are standard time-based ones. */
  twoFactorSecret: string;
  twoFactorOn: boolean;
  /** Verification level in the trading engine: 0 not verified, 1 under review, 2 verified. */
  verificationLevel: number;
  /** Permissions in the trading engine. The back end's own permissions are part of `profile`. */
  enginePermissions: string[];
  deviceKeys: DeviceKey[];
  /** Response of "/user". Every change of the user's data is made here. */
  profile: UserProfile;
}

/** Key with which a device signs in without a password. */
export interface DeviceKey {
  deviceId: string;
  apiKey: string;
  apiSecret: string;
}

export interface Mail {
  to: string;
  subject: string;
  /** Verification code, if the mail contains one. */
  code?: string;
  text: string;
  at: number;
}

export interface RestCall {
  /** Decoded values of the path's placeholders. */
  path: Record<string, string>;
  query: URLSearchParams;
  // biome-ignore lint/suspicious/noExplicitAny: bodies come from outside and are read field by field
  body: any;
  headers: IncomingHttpHeaders;
  /** Owner of the access token. Always set for paths under "/user". */
  user?: User;
  world: World;
}

/** Returns the response body. Undefined sends a response without content. */
export type RestHandler = (call: RestCall) => unknown;

/** Handlers of one area, by the operation names of the app's operation tables. */
export type RestArea = { [name in RouteName]?: RestHandler };

/** Thrown to refuse a REST request. */
export class Refusal extends Error {
  constructor(
    public status: number,
    text: string,
    public errorCode: string,
  ) {
    super(text);
  }
}

/** An open socket and the user who is signed in on it. */
export interface Session {
  user?: User;
  /** User who has entered the right password, but not the two-factor code yet. */
  awaitingCode?: User;
  /** Session token, which resumes this session on another socket. */
  token?: string;
  /** Subscriptions of the socket, for example "level2/7" or "account/12". */
  topics: Set<string>;
  send: (event: string, payload: unknown) => void;
  /** Blocks the socket in both directions. Blocked messages arrive after it is unblocked. */
  mute: (isMuted: boolean) => void;
  drop: () => void;
}

/** Handles one method of the trading engine and returns the reply's payload. */
export type GatewayHandler = (payload: Payload, session: Session, world: World) => unknown;
export type GatewayArea = Record<string, GatewayHandler>;
