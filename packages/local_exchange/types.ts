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

/** The state of the whole exchange. Every handler receives it as an argument. */
export interface World {
  /** Returns the current time in ms since 1970. Tests can replace the clock. */
  now: () => number;
  /** Returns a random number from 0 to 1. The numbers are the same after each start, so that tests are repeatable. */
  random: () => number;
  /** Prints a line in the terminal in which the exchange was started. */
  log: (line: string) => void;
  config: WebConfig;
  markets: Market[];
  users: User[];
  /** Balances of all accounts. Users receive an event after each change to their balance. */
  accounts: Accounts;
  engine: MatchingEngine;
  prices: PriceCurves;
  marketMaker: MarketMaker;
  feed: Feed;
  sessions: Set<Session>;
  switches: Switches;
  /** Emails and text messages that a real exchange would have sent, oldest first. See `sendMail`. */
  mails: Mail[];
  /** Data of the exchange's modules, for example all stakes. Each module uses a name of its own, see `getRecords`. */
  records: Map<string, unknown>;
}

/**
 * Sends the engine's events to the sockets that have subscribed to them, and stores orders and trades for later
 * requests.
 */
export interface Feed extends Reports {
  position(accountId: number, productId: number): void;
  /** Returns the latest trades of a market, newest first. */
  getRecentTrades(instrumentId: number): Trade[];
  /** Returns all orders that an account has ever placed, newest first. */
  getOrderHistory(accountId: number): Order[];
  /** Returns the current prices and quantities of an order book, for a client that subscribes to its changes. */
  getBookRows(instrumentId: number, depth: number): unknown[];
  /** Sends all waiting events immediately instead of after the current request. */
  flush(): void;
}

export interface User {
  userId: number;
  userName: string;
  email: string;
  password: string;
  /** Ids of the user's accounts. The app opens the first one after signing in. */
  accountIds: number[];
  emailVerified: boolean;
  closed: boolean;
  /** Secret for the user's authenticator app, in Base32. */
  twoFactorSecret: string;
  twoFactorOn: boolean;
  /** The user's verification level in the trading engine: 0 not verified, 1 under review, 2 verified. */
  verificationLevel: number;
  /** The user's permissions in the trading engine. `profile` contains those in the back end. */
  enginePermissions: string[];
  deviceKeys: DeviceKey[];
  /** The back end's record of the user, which the REST operation "/user" returns. */
  profile: UserProfile;
}

/** A key with which a device can sign in without a password. */
export interface DeviceKey {
  deviceId: string;
  apiKey: string;
  apiSecret: string;
}

export interface Mail {
  to: string;
  subject: string;
  /** The verification code in an email or text message. Undefined if the message contains none. */
  code?: string;
  text: string;
  at: number;
}

export interface RestCall {
  /**
   * Decoded values of the placeholders in the REST operation's path, for example of `username` in
   * "/auth/user/{username}".
   */
  path: Record<string, string>;
  query: URLSearchParams;
  // biome-ignore lint/suspicious/noExplicitAny: bodies come from outside and are read field by field
  body: any;
  headers: IncomingHttpHeaders;
  /** The user to whom the request's access token belongs. Always defined if the request's path starts with "/user". */
  user?: User;
  world: World;
}

/** Handles a REST request and returns the response's body. If the result is undefined, the response is empty. */
export type RestHandler = (call: RestCall) => unknown;

/** Handlers of REST requests, by operation name, such as `userPhoneSendCode`. */
export type RestArea = { [name in RouteName]?: RestHandler };

/** The error that a handler throws to refuse a REST request. */
export class Refusal extends Error {
  constructor(
    public status: number,
    text: string,
    public errorCode: string,
  ) {
    super(text);
  }
}

/** An open socket and its state. */
export interface Session {
  user?: User;
  /** The user who has entered the correct password, but not the two-factor code yet. */
  awaitingCode?: User;
  /** The session token with which the client can resume its session on a new socket. */
  token?: string;
  /** Topics to which the socket has subscribed, for example "level2/7" or "account/12". */
  topics: Set<string>;
  send: (event: string, payload: unknown) => void;
  /** Blocks the socket's traffic in both directions. Once the socket is unblocked, the blocked messages arrive. */
  mute: (isMuted: boolean) => void;
  drop: () => void;
}

/** Handles a request for one of the trading engine's methods, and returns the reply's payload. */
export type GatewayHandler = (payload: Payload, session: Session, world: World) => unknown;
export type GatewayArea = Record<string, GatewayHandler>;
