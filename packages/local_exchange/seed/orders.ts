import { BigNumber } from '@/utils/decimal';
import type { OrderRequest, OrderType, Side } from '../engine/order';
import { findMarket, getLastPrice } from '../lookup';
import type { World } from '../types';
import { createCustomer } from './create_user';

const FUNDS = { CAD: '60000', USD: '5000', BTC: '0.8', ETH: '6', LTC: '40', SOL: '120' };

type Row = [
  pair: string,
  side: Side,
  type: OrderType,
  quantity: string,
  more: (price: BigNumber) => Partial<OrderRequest>,
];

const percent = (price: BigNumber, share: number) => price.times(share / 100).dp(0);

/** One open order of each type. Their prices are so far from the market that the orders stay open. */
const OPEN: Row[] = [
  ['BTC/CAD', 'Buy', 'Limit', '0.05', (price) => ({ limitPrice: percent(price, 92) })],
  ['BTC/CAD', 'Sell', 'StopMarket', '0.1', (price) => ({ stopPrice: percent(price, 88) })],
  [
    'BTC/CAD',
    'Sell',
    'StopLimit',
    '0.1',
    (price) => ({ stopPrice: percent(price, 86), limitPrice: percent(price, 85) }),
  ],
  [
    'ETH/CAD',
    'Sell',
    'TrailingStopMarket',
    '1',
    (price) => ({ trailingAmount: percent(price, 10), peg: 'Last' }),
  ],
  [
    'ETH/CAD',
    'Sell',
    'TrailingStopLimit',
    '1',
    (price) => ({ trailingAmount: percent(price, 12), limitOffset: new BigNumber(5), peg: 'Bid' }),
  ],
  [
    'ETH/CAD',
    'Sell',
    'Limit',
    '2',
    (price) => ({ limitPrice: percent(price, 109), displayQuantity: new BigNumber('0.5') }),
  ],
  // An order in a market that the app doesn't know.
  ['LTC/USD', 'Sell', 'Limit', '10', (price) => ({ limitPrice: percent(price, 110) })],
];

/** Creates a trader with open orders. The trader's balance of solana is close to the investment limit. */
export function seedOrders(world: World) {
  const ethan = { userName: 'ethan', firstName: 'Ethan', lastName: 'Moreau' };
  const { accountId } = createCustomer(world, ethan, { funds: FUNDS });
  for (const [pair, side, type, quantity, more] of OPEN) {
    const market = findMarket(world, pair);
    const price = getLastPrice(world, market);
    world.engine.send({
      accountId,
      instrumentId: market.instrumentId,
      side,
      type,
      timeInForce: 'GTC',
      quantity: new BigNumber(quantity),
      ...more(price),
    });
  }
}
