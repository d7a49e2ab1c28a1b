/** The sides of an order as the engine spells them in trades. */
export enum OrderSideStr {
  Buy = 'Buy',
  Sell = 'Sell',
  Short = 'Short',
  Unknown = 'Unknown',
}
