/** The states of an order as the engine spells them in its records and events. */
export enum OrderState {
  Unknown = 'Unknown',
  Working = 'Working',
  Rejected = 'Rejected',
  Canceled = 'Canceled',
  Expired = 'Expired',
  FullyExecuted = 'FullyExecuted',
}
