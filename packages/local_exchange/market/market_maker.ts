import type { MatchingEngine } from '../engine/matching';
import type { Order, Side } from '../engine/order';
import { toPriceStep, toSteps } from '../engine/steps';
import type { Market } from '../web_config';
import { isTraded, priceAt } from './candles';
import type { PriceCurves } from './price_curves';

/** Accounts of the market maker and of its trading partners. */
export const MAKER = 1;
export const CROWD = 2;

/** Prices are on a fixed geometric grid, so that a moving market leaves most of the book unchanged. */
const CELL = 0.00015;
/** Density and size of orders by their distance from the middle, in grid cells. */
const ZONES = [
  { reach: 6, every: 1, weight: 1 },
  { reach: 20, every: 2, weight: 1.6 },
  { reach: 60, every: 5, weight: 3 },
  { reach: 200, every: 20, weight: 6 },
];

/** Keeps the markets alive with orders on both sides of the current price and an occasional trade. */
export class MarketMaker {
  private markets: Market[];

  constructor(
    markets: Market[],
    private engine: MatchingEngine,
    private prices: PriceCurves,
    private random: () => number,
  ) {
    this.markets = markets.filter(isTraded);
    for (const market of this.markets) this.settle(market);
  }

  /** Moves some markets to their current price. */
  tick() {
    if (this.prices.frozen) return;
    for (const market of this.markets) {
      if (this.random() < 0.4) continue;
      this.quote(market);
      if (this.random() < 0.2) this.trade(market, this.random() < 0.5 ? 'Buy' : 'Sell');
    }
  }

  /** Updates the book immediately and makes the last trade at exactly this price. */
  settle(market: Market) {
    const price = priceAt(this.prices, market, this.prices.time());
    this.quote(market);
    this.send(market, MAKER, 'Sell', market.minimumQuantity, price);
    this.send(market, CROWD, 'Buy', market.minimumQuantity);
  }

  private quote(market: Market) {
    const wanted = new Map([...this.ladder(market, 'Buy'), ...this.ladder(market, 'Sell')]);
    for (const order of this.engine.openOrders(MAKER, market.instrumentId)) {
      const key = keyOf(order);
      if (wanted.has(key) && (this.prices.frozen || this.random() > 0.06)) wanted.delete(key);
      else this.engine.cancel(order);
    }
    for (const [key, quantity] of wanted) {
      const [side, price] = key.split(' ') as [Side, string];
      this.send(market, MAKER, side, quantity, Number(price));
    }
  }

  private ladder(market: Market, side: Side): [key: string, quantity: number][] {
    const up = side === 'Sell' ? 1 : -1;
    const middle = Math.log(priceAt(this.prices, market, this.prices.time())) / CELL;
    const first = up > 0 ? Math.ceil(middle + 1.5) : Math.floor(middle - 1.5);
    const rows: [string, number][] = [];
    for (let distance = 0; distance < 200; distance++) {
      const cell = first + up * distance;
      const zone = ZONES.find(({ reach }) => distance < reach);
      if (!zone || cell % zone.every !== 0) continue;
      const price = Math.exp(cell * CELL);
      const size = (market.depth * zone.weight * (0.2 + this.random())) / price;
      const key = `${side} ${toPriceStep(price, market)}`;
      rows.push([key, Math.max(size, market.minimumQuantity)]);
    }
    return rows;
  }

  private trade(market: Market, side: Side) {
    const price = priceAt(this.prices, market, this.prices.time());
    const size = (market.depth * this.random() * this.random()) / price;
    this.send(market, CROWD, side, Math.max(size, market.minimumQuantity));
  }

  private send(market: Market, accountId: number, side: Side, quantity: number, price?: number) {
    this.engine.send({
      accountId,
      instrumentId: market.instrumentId,
      side,
      type: price ? 'Limit' : 'Market',
      timeInForce: 'GTC',
      quantity: toSteps(quantity, market),
      limitPrice: price ? toPriceStep(price, market) : undefined,
    });
  }
}

const keyOf = ({ side, limitPrice }: Order) => `${side} ${limitPrice}`;
