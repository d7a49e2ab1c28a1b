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
  /**
   * True if totals are rounded to whole cents, even if the market's prices have more decimals. Doesn't apply to market
   * and trailing orders.
   */
  hasTotalInCents?: boolean;
};

export const SET_ORDER_RULES: OrderRules = { hasLimitTotal: true };

export const ADVANCED_ORDER_RULES: OrderRules = {
  mustFitBook: true,
  needsDisplayQuantity: true,
  hasTotalInCents: true,
};

export const QUICK_TRADE_RULES: OrderRules = { mustFitBook: true };
