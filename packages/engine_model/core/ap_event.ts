/** Names of the events that the trading engine's gateway sends to clients. */
export enum ApEvent {
  Level1UpdateEvent = 'Level1UpdateEvent',
  Level2UpdateEvent = 'Level2UpdateEvent',
  TradeDataUpdateEvent = 'TradeDataUpdateEvent',
  TickerDataUpdateEvent = 'TickerDataUpdateEvent',
  OrderStateEvent = 'OrderStateEvent',
  OrderTradeEvent = 'OrderTradeEvent',
  AccountPositionEvent = 'AccountPositionEvent',
  Logout = 'LogoutEvent',
}
