/** Names of the trading engine's methods. */
const METHODS = [
  'GetLevel1Summary',
  'GetOMSs',
  'GetProducts',
  'GetProduct',
  'GetInstruments',
  'GetInstrument',
  'GetLevel1',
  'SubscribeLevel1',
  'UnsubscribeLevel1',
  'SubscribeLevel2',
  'UnsubscribeLevel2',
  'SubscribeTrades',
  'UnsubscribeTrades',
  'SubscribeTicker',
  'UnsubscribeTicker',
  'GetTickerHistory',
  'WebAuthenticateUser',
  'AuthenticateUser',
  'Authenticate2FA',
  'ResetPassword',
  'Logout',
  'GetUserInfo',
  'GetUserAccounts',
  'SubscribeAccountEvents',
  'GetUserConfig',
  'GetUserAPIKeys',
  'AddUserAPIKey',
  'EnableGoogle2FA',
  'GetUserPermissions',
  'RemoveUserAPIKey',
  'GetAccountInfo',
  'GetAccountPositions',
  'GetUserAffiliateTag',
  'GetOpenOrders',
  'GetAccountTrades',
  'GetOrderHistory',
  'GetWithdrawTickets',
  'GetOrderFee',
  'SendOrder',
  'CancelOrder',
  'CancelReplaceOrder',
  'CancelAllOrders',
  'GetDepositTickets',
  'CancelWithdraw',
  'GetDepositRequestInfoTemplate',
  'GetDepositInfo',
  'CreateDepositTicket',
  'GetWithdrawFee',
  'GetWithdrawTemplateTypes',
  'CreateWithdrawTicket',
  'GetAllDepositTickets',
  'Disable2FA',
  'GetGoogle2FARecoveryKey',
  'GetAllTransactionsRequest',
  'GetAccountTransactions',
  'GetVerificationLevelConfig',
] as const;

/**
 * `as const` keeps each name as a literal type. Without it, the types below would widen to
 * `string` and accept misspelled names.
 */
const EVENTS = [
  'Level1UpdateEvent',
  'Level2UpdateEvent',
  'TradeDataUpdateEvent',
  'TickerDataUpdateEvent',
  'OrderStateEvent',
  'OrderTradeEvent',
  'AccountPositionEvent',
  'NewOrderRejectEvent',
] as const;

/**
 * Derived from the list, so a name added there is accepted here and becomes a key of the constants
 * without further changes.
 */
export type EngineMethod = (typeof METHODS)[number];
export type EngineEvent = (typeof EVENTS)[number];

/**
 * The names of all methods and events as constants. Typed code can also write the names as plain text, because the type
 * check knows them.
 */
export const ALPHAPOINT_CONFIG = Object.fromEntries([...METHODS, ...EVENTS].map((name) => [name, name])) as {
  /**
   * `Object.fromEntries` loses the link between a key and its value, and this type restores it:
   * `ALPHAPOINT_CONFIG.GetOMSs` has the type 'GetOMSs', not `string`. The compiler doesn't verify
   * the cast; it holds because `map` pairs each name with itself. `readonly` applies only to the
   * type check, as the object isn't frozen.
   */
  readonly [Name in EngineMethod | EngineEvent]: Name;
};
