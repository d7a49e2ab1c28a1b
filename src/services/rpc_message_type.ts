/** Types of messages between the app and the trading engine's gateway. The app sends only requests. */
export enum RpcMessageType {
  Request = 0,
  Reply = 1,
  SubscribeToEvent = 2,
  Event = 3,
  UnsubscribeFromEvent = 4,
  Error = 5,
}
