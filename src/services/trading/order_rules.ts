/** Rules that differ between the order forms. */
export type OrderRules = {
  /** True if the user can enter the total of a limit order. The form then calculates the size or the limit price. */
  hasLimitTotal?: boolean;
  /**
   * True if the order book must have enough offers for every order. Otherwise, only orders that are filled at once need
   * enough offers.
   */
  mustFitBook?: boolean;
  needsDisplayQuantity?: boolean;
  /** True if totals are exact. Otherwise, they are rounded down to the decimals of the market's prices. */
  hasExactTotal?: boolean;
};

export const SET_ORDER_RULES: OrderRules = { hasLimitTotal: true };

export const ADVANCED_ORDER_RULES: OrderRules = {
  mustFitBook: true,
  needsDisplayQuantity: true,
  hasExactTotal: true,
};

export const QUICK_TRADE_RULES: OrderRules = { mustFitBook: true };
