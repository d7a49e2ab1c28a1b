/** What the small book shows. */
export enum BookSide {
  Buys = 0,
  Sells = 1,
  Both = 2,
}
