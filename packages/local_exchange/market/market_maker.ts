import type { MatchingEngine } from '../engine/matching';
import type { Order, Side } from '../engine/order';
import { roundPrice, roundQuantity } from '../engine/steps';
import type { Market } from '../web_config';
import { getPriceAt, isTraded } from './candles';
import type { PriceCurves } from './price_curves';

/** Id of the market maker's account. */
export const MAKER = 1;
/** Id of the account that trades with the market maker. */
export const COUNTERPARTY = 2;

/**
 * Size of a price step, as a fraction of the price. The market maker places orders only at whole steps, so that most
 * orders can stay when the market moves.
 */
const CELL = 0.00015;

interface Zone {
  reach: number;
  every: number;
  weight: number;
}

/**
 * Describes the market maker's orders. The farther they are from the market's current price, the larger and farther
 * apart they are. Each zone covers the prices up to the distance `reach` from the current price. In a zone, `every` is
 * the distance between two orders, and `weight` is a factor for their size. Distances are in price steps.
 */
const ZONES: Zone[] = [
  { reach: 6, every: 1, weight: 1 },
  { reach: 20, every: 2, weight: 1.6 },
  { reach: 60, every: 5, weight: 3 },
  { reach: 200, every: 20, weight: 6 },
];

/** Simulates other customers: keeps orders on both sides of each market's current price, and trades now and then. */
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

  /**
   * Moves the market maker's orders to the current price in some randomly chosen markets, and makes a trade in a few of
   * them.
   */
  tick() {
    if (this.prices.frozen) return;
    for (const market of this.markets) {
      if (this.random() < 0.4) continue;
      this.updateOrders(market);
      if (this.random() < 0.2) this.trade(market, this.random() < 0.5 ? 'Buy' : 'Sell');
    }
  }

  /**
   * Moves the market maker's orders in one market to the current price, and then makes a trade at exactly this price.
   */
  settle(market: Market) {
    const price = getPriceAt(this.prices, market, this.prices.time());
    this.updateOrders(market);
    this.send(market, MAKER, 'Sell', market.minimumQuantity, price);
    this.send(market, COUNTERPARTY, 'Buy', market.minimumQuantity);
  }

  private updateOrders(market: Market) {
    const missingOrders = new Map([
      ...this.createLevels(market, 'Buy'),
      ...this.createLevels(market, 'Sell'),
    ]);
    for (const order of this.engine.openOrders(MAKER, market.instrumentId)) {
      const key = getKey(order);
      if (missingOrders.has(key) && (this.prices.frozen || this.random() > 0.06)) missingOrders.delete(key);
      else this.engine.cancel(order);
    }
    for (const [key, quantity] of missingOrders) {
      const [side, price] = key.split(' ') as [Side, string];
      this.send(market, MAKER, side, quantity, Number(price));
    }
  }

  private createLevels(market: Market, side: Side): [key: string, quantity: number][] {
    const up = side === 'Sell' ? 1 : -1;
    const middle = Math.log(getPriceAt(this.prices, market, this.prices.time())) / CELL;
    const first = up > 0 ? Math.ceil(middle + 1.5) : Math.floor(middle - 1.5);
    const rows: [string, number][] = [];
    for (let distance = 0; distance < 200; distance++) {
      const cell = first + up * distance;
      const zone = ZONES.find(({ reach }) => distance < reach);
      if (!zone || cell % zone.every !== 0) continue;
      const price = Math.exp(cell * CELL);
      const size = (market.depth * zone.weight * (0.2 + this.random())) / price;
      const key = `${side} ${roundPrice(price, market)}`;
      rows.push([key, Math.max(size, market.minimumQuantity)]);
    }
    return rows;
  }

  private trade(market: Market, side: Side) {
    const price = getPriceAt(this.prices, market, this.prices.time());
    const size = (market.depth * this.random() * this.random()) / price;
    this.send(market, COUNTERPARTY, side, Math.max(size, market.minimumQuantity));
  }

  private send(market: Market, accountId: number, side: Side, quantity: number, price?: number) {
    this.engine.send({
      accountId,
      instrumentId: market.instrumentId,
      side,
      type: price ? 'Limit' : 'Market',
      timeInForce: 'GTC',
      quantity: roundQuantity(quantity, market),
      limitPrice: price ? roundPrice(price, market) : undefined,
    });
  }
}

const getKey = ({ side, limitPrice }: Order) => `${side} ${limitPrice}`;
