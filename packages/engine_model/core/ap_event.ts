/** Events of the engine's gateway. */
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
