/** Sides of the market that the order page's order book can show. */
export enum BookSide {
  Buys = 0,
  Sells = 1,
  Both = 2,
}
