import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import type { Level2Row } from '@/services/level2_row';
import { getLevelsFor } from '@/services/trading/book';
import { getAveragePrice } from '@/services/trading/book_amounts';
import type { EnginePosition } from '@/services/trading/engine_position';
import type { OrderDraft, OrderMarket } from '@/services/trading/order_draft';
import { minimumText } from '@/services/trading/order_entry';
import { QUICK_TRADE_RULES } from '@/services/trading/order_rules';
import { type OrderView, viewOrder } from '@/services/trading/order_view';
import { OrderSide } from '@/services/trading/order_vocabulary';
import { getBalances, getSpentBalance } from '@/services/trading/positions';
import { type AnyText, i18n, phrase } from '@/translations';
import { isDollars } from '@/utils/amount_text';
import { type BigNumber, decimalOrZero } from '@/utils/decimal';

type Product = Pick<ProductConfig, 'productId' | 'symbol'>;

export type TradePair = {
  asset: Product;
  quote: Product;
  /** Configuration of the market. Undefined if the asset isn't traded against the chosen currency. */
  instrument?: InstrumentConfig;
};

/**
 * Placeholder configuration for an asset that isn't traded against the chosen currency. Orders can't be sent, because
 * there is no order book.
 */
const UNTRADED = { quantityIncrement: 0, priceIncrement: 0, minimumQuantity: 0 } as InstrumentConfig;

/** Returns the market data and balances from which a trade's amounts are calculated. */
export function getTradeMarket(
  { asset, quote, instrument }: TradePair,
  levels: readonly Level2Row[] | undefined,
  positions: readonly EnginePosition[],
): OrderMarket {
  const products = { product1Id: asset.productId, product2Id: quote.productId };
  const balances = getBalances(positions, products);
  const hasCents = isDollars(quote.symbol);
  return {
    instrument: instrument ?? UNTRADED,
    levels: instrument && levels,
    balances: hasCents ? { ...balances, quote: balances.quote?.dp(2) } : balances, // only whole cents can be spent
    rules: QUICK_TRADE_RULES,
  };
}

/** The order at current prices, and the text that the screen shows for it. */
export type TradeView = OrderView & {
  /**
   * Contents of the amount fields. The user types one amount, and the app calculates the other. While the order can be
   * sent, the calculated amount stays the same when prices change. If the order can't be sent, for example because it
   * exceeds the balance, the field shows the amount at current prices, so that the user can see why.
   */
  fields: Pick<OrderDraft, 'size' | 'total'>;
  /** Available balance of the product that the user pays with. */
  balance?: BigNumber;
  /** Average price of the order. Undefined if the order book can't fill the order. */
  price?: number;
  /** Message that the size is too small, or that the asset isn't traded against the chosen currency. */
  hint: AnyText;
  /** Text of the order button: the problem if there is one, or an action such as "Buy BTC". */
  caption: AnyText;
};

/** Calculates the order at current prices, and the text that the screen shows for it. */
export function viewTrade(draft: OrderDraft, pair: TradePair, market: OrderMarket): TradeView {
  const { side, follower } = draft;
  const view = viewOrder(draft, market);
  const { order, canSend, problem } = view;
  const price = getAveragePrice(decimalOrZero(order.size), getLevelsFor(side, market.levels));
  const title = side === OrderSide.Buy ? 'footer_button_title' : 'footer_button_title_sell';
  return {
    ...view,
    fields: canSend ? draft : { ...draft, [follower]: order[follower] },
    balance: getSpentBalance(side, market.balances),
    price: Number.isFinite(price) && price > 0 ? price : undefined,
    hint: getHint(order, pair),
    caption: problem ?? phrase(i18n.t(`simple_trading:${title}`, { value: pair.asset.symbol })),
  };
}

function getHint({ size }: OrderDraft, { asset, quote, instrument }: TradePair): AnyText {
  if (!instrument)
    return phrase(i18n.t('simple_trading:not_traded', { asset: asset.symbol, quote: quote.symbol }));
  const { minimumQuantity } = instrument;
  const isEnough = size && decimalOrZero(size).gte(minimumQuantity);
  return isEnough ? '' : minimumText(minimumQuantity);
}
