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

/** Everything the exchange knows. Made afresh at each start and handed to every handler. */
export interface World {
  /** Milliseconds since 1970; a test may hand in its own clock. */
  now: () => number;
  /** From 0 to 1, the same row of numbers at each start. */
  random: () => number;
  /** Prints a line where the exchange was started. */
  log: (line: string) => void;
  config: WebConfig;
  markets: Market[];
  users: User[];
  /** Balances and holds. Whoever moves money moves it here, and the account's owner is told. */
  accounts: Accounts;
  engine: MatchingEngine;
  prices: PriceCurves;
  marketMaker: MarketMaker;
  feed: Feed;
  sessions: Set<Session>;
  switches: Switches;
  /** What a real exchange would have mailed, oldest first: see `sendMail`. */
  mails: Mail[];
  /** What an area keeps for itself: see `records`. */
  records: Map<string, unknown>;
}

/** Tells the sockets that listen what happens, and keeps what they may ask for later. */
export interface Feed extends Reports {
  position(accountId: number, productId: number): void;
  /** A market's latest trades, the newest first. */
  tape(instrumentId: number): Trade[];
  /** Every order that an account ever sent, the newest first. */
  orderHistory(accountId: number): Order[];
  /** The book as its listeners know it: what changes later is told from here on. */
  bookRows(instrumentId: number, depth: number): unknown[];
  /** Sends at once what waits. */
  flush(): void;
}

export interface User {
  userId: number;
  userName: string;
  email: string;
  password: string;
  /** The first is the one that a sign-in opens. */
  accountIds: number[];
  emailVerified: boolean;
  closed: boolean;
  /** Base32, as an authenticator app takes it; the codes are real time-based ones. */
  twoFactorSecret: string;
  twoFactorOn: boolean;
  /** The engine's level: 0 not verified, 1 under review, 2 verified. */
  verificationLevel: number;
  /** What the engine lets the user do. The back end's own permissions stand in the profile. */
  enginePermissions: string[];
  deviceKeys: DeviceKey[];
  /** The reply of "/user"; whoever changes something about the person changes it here. */
  profile: UserProfile;
}

/** Signs a device in without a password. */
export interface DeviceKey {
  deviceId: string;
  apiKey: string;
  apiSecret: string;
}

export interface Mail {
  to: string;
  subject: string;
  /** The code to type, where the mail carries one. */
  code?: string;
  text: string;
  at: number;
}

export interface RestCall {
  /** Values of the path's placeholders, decoded. */
  path: Record<string, string>;
  query: URLSearchParams;
  // biome-ignore lint/suspicious/noExplicitAny: bodies come from outside and are read field by field
  body: any;
  headers: IncomingHttpHeaders;
  /** Whoever the access token names. Calls under "/user" always have one; others may not. */
  user?: User;
  world: World;
}

/** Returns the reply's body; nothing returned is a reply without a body. */
export type RestHandler = (call: RestCall) => unknown;

/** Operations of one area by their names in the app's operation tables. */
export type RestArea = { [name in RouteName]?: RestHandler };

/** Throw it to refuse a REST call. */
export class Refusal extends Error {
  constructor(
    public status: number,
    text: string,
    public errorCode: string,
  ) {
    super(text);
  }
}

/** One open socket and who is signed in on it. */
export interface Session {
  user?: User;
  /** Has given the right password and still owes the two-factor code. */
  awaitingCode?: User;
  /** The session's token, with which it can be taken up again on another socket. */
  token?: string;
  /** What the socket listens to: "level2/7", "account/12". */
  topics: Set<string>;
  send: (event: string, payload: unknown) => void;
  /** Nothing comes through either way; what was written meanwhile arrives once it hears again. */
  deafen: (isDeaf: boolean) => void;
  drop: () => void;
}

/** Answers one method of the trading engine; what it returns is the reply's payload. */
export type GatewayHandler = (payload: Payload, session: Session, world: World) => unknown;
export type GatewayArea = Record<string, GatewayHandler>;
