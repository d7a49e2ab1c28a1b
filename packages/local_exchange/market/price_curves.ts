import { PRODUCTS } from '../seed/products';

const DAY = 86_400_000;
/** From more than a year down to half a minute, each wave about half as long as the one before. */
const WAVES = Array.from({ length: 20 }, (_, i) => (400 * DAY) / 2.06 ** i);

const CURRENCIES = [
  { symbol: 'CAD', productId: 5, price: 1, dailyMove: 0 },
  { symbol: 'USD', productId: 6, price: 1.3779, dailyMove: 0.003 },
];

/** Products whose curves have the same shape. */
const FOLLOWS: Record<string, number> = { USDC: 6, USDT: 6 };

/**
 * What a product is worth in Canadian dollars, as a function of time. Charts, yesterday's price and the
 * market maker all read the same curve, so that they agree, and it is the same at each start.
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

  /** The markets' time: it stands still while they are frozen. */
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

  /** From now on the product is worth this much. */
  publish(symbol: string, value: number) {
    this.published.push({ symbol, from: this.time(), factor: value / this.value(symbol) });
  }
}

/** Many waves on one another look like a market: the longer a wave, the further it carries. */
function wave(shape: number, time: number): number {
  let sum = 0;
  for (const [i, length] of WAVES.entries())
    sum += Math.sqrt(length / DAY) * Math.sin((2 * Math.PI * time) / length + shape * (i + 1) * 1.7);
  return sum * 0.35;
}
