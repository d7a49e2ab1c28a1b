import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import type { Level2Row } from '@/services/level2_row';
import { MathService } from '@/services/math_service';
import type { EnginePosition } from '@/services/session_callbacks';
import { calculateLvl2Buys, calculateLvl2Sells, calculateVolume } from '@/services/trading/book';
import { quantityOfTotal, totalOfQuantity } from '@/services/trading/market_order';
import { getMarketPriceForPrimaryProduct } from '@/services/trading/market_price';
import { OrderSide } from '@/services/trading/market_vocabulary';
import { cutDecimals } from '@/services/trading/order_input';
import { getAvailableBalance } from '@/services/trading/positions';
import { type AnyText, i18n, phrase } from '@/translations';
import { decimalOrZero } from '@/utils/decimal';
import { MathManager } from '@/utils/math_manager';

type Product = Pick<ProductConfig, 'productId' | 'symbol'>;

/** What the amounts depend on, as it is now. */
export type TradeMarket = {
  asset: Product;
  quote: Product;
  /** Missing where nothing trades exactly this pair. */
  instrument?: InstrumentConfig;
  /** Empty while the book isn't followed: then it has no price. */
  levels: readonly Level2Row[];
  /** Empty until the engine has told them: nothing can be spent then. */
  positions: readonly EnginePosition[];
};

/** The two linked amounts as their fields hold them: plain texts, empty where there is none. */
export type TradeState = { side: OrderSide; quantity: string; total: string };

/** One of the fields was typed into, or a part of the balance (up to 1) was chosen. */
export type TradeEdit = { quantity: string } | { total: string } | { part: number };

/** What the screen shows beside the two fields. */
export type TradeView = {
  /** What can be spent of the product that the order pays with. */
  balance: string;
  /** The average price that the order would get; none beyond the book. */
  price?: number;
  /** What the quantity costs or brings now; the total in its field may be older. */
  worth: string;
  isBelowMinimum: boolean;
  caption: AnyText;
  canSend: boolean;
};

/** A change of side or of asset starts anew. */
export const emptyTrade = (side: OrderSide): TradeState => ({ side, quantity: '', total: '' });

/** The state after an edit; the other amount follows from the book. */
export function editTrade(state: TradeState, edit: TradeEdit, market: TradeMarket): TradeState {
  if ('quantity' in edit) return typeQuantity(state, edit.quantity, market);
  if ('total' in edit) return typeTotal(state, edit.total, market);
  const amount = MathService.multiply(balanceFor(state.side, market), edit.part);
  return (state.side === OrderSide.Buy ? typeTotal : typeQuantity)(state, amount, market);
}

/** An amount that had no price gets its counterpart as soon as the book has one. */
export function completeTrade(state: TradeState, market: TradeMarket): TradeState {
  const { quantity, total } = state;
  if (quantity && !total) return typeQuantity(state, quantity, market);
  return total && !quantity ? typeTotal(state, total, market) : state;
}

function typeQuantity(state: TradeState, text: string, market: TradeMarket): TradeState {
  if (!isAmount(text)) return state;
  const quantity = cutQuantity(withoutZeros(text), market);
  const size = decimalOrZero(quantity);
  const total = size.gt(0) && totalOfQuantity(size, levelsFor(state.side, market));
  return { ...state, quantity, total: total ? cutTotal(total.toFixed(), market) : '' };
}

function typeTotal(state: TradeState, text: string, market: TradeMarket): TradeState {
  if (!isAmount(text)) return state;
  const total = cutTotal(withoutZeros(text), market);
  const money = decimalOrZero(total);
  const quantity = money.gt(0) && quantityOfTotal(money, levelsFor(state.side, market));
  return { ...state, total, quantity: quantity ? cutQuantity(quantity.toFixed(), market) : '' };
}

/** The rest of the screen, for the market as it is now: a moving book or balance never changes the amounts. */
export function viewTrade(state: TradeState, market: TradeMarket): TradeView {
  const { side, quantity, total } = state;
  const { asset, instrument, positions } = market;
  const levels = levelsFor(side, market);
  const size = decimalOrZero(quantity);
  const money = decimalOrZero(total);
  const balance = balanceFor(side, market);
  const price = getMarketPriceForPrimaryProduct(size.toNumber() || 1, levels);

  const isBeyondBook =
    size.gt(calculateVolume(levels)) || (!quantity && money.gt(0) && !quantityOfTotal(money, levels));
  const isBeyondBalance = (side === OrderSide.Buy ? money : size).gt(balance);
  const isBelowMinimum = !quantity || size.lt(instrument?.minimumQuantity ?? 0);
  const title = side === OrderSide.Buy ? 'footer_button_title' : 'footer_button_title_sell';

  let caption: AnyText = phrase(i18n.t(`simple_trading:${title}`, { value: asset.symbol }));
  if (isBeyondBalance && positions.length) caption = 'simple_trading:insufficient_funds';
  if (isBeyondBook && instrument) caption = 'simple_trading:exceeds_limit';
  return {
    balance,
    price: Number.isFinite(price) && price > 0 ? price : undefined,
    worth: cutTotal(totalOfQuantity(size, levels)?.toFixed() ?? '', market),
    isBelowMinimum,
    caption,
    canSend:
      Boolean(instrument) &&
      !(isBeyondBook || isBeyondBalance || isBelowMinimum) &&
      size.gt(0) &&
      money.gt(0),
  };
}

/** The levels that the order takes, best first. */
function levelsFor(side: OrderSide, { instrument, levels }: TradeMarket) {
  if (!instrument) return [];
  return side === OrderSide.Buy ? calculateLvl2Sells(levels) : calculateLvl2Buys(levels);
}

/** Money is cut to cents. */
function balanceFor(side: OrderSide, { asset, quote, positions }: TradeMarket): string {
  const isBuy = side === OrderSide.Buy;
  const { productId } = isBuy ? quote : asset;
  const position = positions.find((held) => held.ProductId === productId);
  return getAvailableBalance(position, isBuy ? 2 : undefined);
}

/** Also while it is being typed: "12.", ".5". */
const isAmount = (text: string) => /^\d*\.?\d*$/.test(text);

/** "0,012" that was pasted arrives as 0012: grouped again it would read as a small amount, and be 12. */
const withoutZeros = (text: string) => text.replace(/^0+(?=\d)/, '');

const cutTotal = (text: string, { instrument }: TradeMarket) =>
  cutDecimals(text, MathManager.formattingIncrement(instrument?.priceIncrement));

/** A fraction of an asset that is traded in whole lots leaves the lots that are full. */
function cutQuantity(text: string, { instrument }: TradeMarket): string {
  const increment = instrument?.quantityIncrement ?? 0;
  if (increment < 1 || !text.includes('.'))
    return cutDecimals(text, MathManager.formattingIncrement(increment));
  return decimalOrZero(text).idiv(increment).times(increment).toFixed();
}
