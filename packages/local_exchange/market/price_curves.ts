import { PRODUCTS } from '../seed/products';

const DAY = 86_400_000;
/**
 * Lengths of the waves that form the price curves, from 400 days to about half a minute. Each wave is about half as
 * long as the previous one.
 */
const WAVES = Array.from({ length: 20 }, (_, i) => (400 * DAY) / 2.06 ** i);

const CURRENCIES = [
  { symbol: 'CAD', productId: 5, price: 1, dailyMove: 0 },
  { symbol: 'USD', productId: 6, price: 1.3779, dailyMove: 0.003 },
];

/**
 * Products whose value is tied to the US dollar. Each entry contains the US dollar's product id, so that the product
 * gets the same price curve.
 */
const FOLLOWS: Record<string, number> = { USDC: 6, USDT: 6 };

/**
 * Calculates each product's value in Canadian dollars at a given time. The price movements are the same each time the
 * exchange starts.
 */
export class PriceCurves {
  private frozenAt?: number;
  private published: { symbol: string; from: number; factor: number }[] = [];
  private curves = new Map([...PRODUCTS, ...CURRENCIES].map((one) => [one.symbol, one]));

  constructor(
    private start: number,
    private now: () => number,
  ) {}

  freeze(frozen: boolean) {
    this.frozenAt = frozen ? this.time() : undefined;
  }

  get frozen(): boolean {
    return this.frozenAt !== undefined;
  }

  /** Returns the time for which prices are calculated. It stands still while the markets are frozen. */
  time(): number {
    return this.frozenAt ?? this.now();
  }

  valueAt(symbol: string, time: number): number {
    const curve = this.curves.get(symbol);
    if (!curve) return 0;
    const shape = FOLLOWS[symbol] ?? curve.productId;
    const move = curve.dailyMove && curve.dailyMove * (wave(shape, time - this.start) - wave(shape, 0));
    return this.published
      .filter((change) => change.symbol === symbol && change.from <= time)
      .reduce((value, { factor }) => value * factor, curve.price * Math.exp(move));
  }

  value = (symbol: string) => this.valueAt(symbol, this.time());

  /** Sets a product's current price. Later price changes start from this price. */
  publish(symbol: string, value: number) {
    this.published.push({ symbol, from: this.time(), factor: value / this.value(symbol) });
  }
}

/**
 * Returns the sum of several waves, which looks like the curve of a market price. Longer waves have a larger amplitude.
 */
function wave(shape: number, time: number): number {
  let sum = 0;
  for (const [i, length] of WAVES.entries())
    sum += Math.sqrt(length / DAY) * Math.sin((2 * Math.PI * time) / length + shape * (i + 1) * 1.7);
  return sum * 0.35;
}
