/*
 * Counts React renders in two places: the rows of the market list when 20 of 400 prices change,
 * and the rows of the order book when their values change. Both tests wrap each row in `Counted`,
 * reset the shared counter after the first render, make their change and print the count next to
 * its limit. `renders.bench.ts` runs them in Jest and passes the printed text on.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { observer } from 'mobx-react-lite';
import { type ContextType, Profiler, type PropsWithChildren } from 'react';
import { View } from 'react-native';
import { BookItem } from '@/components/list_items/book_item/book_item';
import type { BookRowValues } from '@/components/list_items/book_item/book_row';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import { Market } from '@/containers/markets/market/market';
import { TradingManager } from '@/services/trading_manager';
import { appStore } from '@/stores';
import { StoresProvider } from '@/stores/context';

const MARKETS = 400;
const MOVING = 20;
const LEVELS = 80;
const UPDATES = 25; // Number of updates that a busy order book gets in ten seconds.

let renders = 0;
/**
 * React calls `onRender` when something inside the profiler renders, so a row that React skips
 * adds nothing.
 */
const Counted = ({ children }: PropsWithChildren) => (
  <Profiler id="row" onRender={() => renders++}>
    {children}
  </Profiler>
);
const doNothing = () => undefined;
const repeat = <Item,>(count: number, make: (index: number) => Item) =>
  Array.from({ length: count }, (_, i) => make(i));

const { marketStore } = appStore;

/** Stores a market summary in which only the prices of the first `MOVING` markets have changed. */
const storeSummary = (moves: number) => {
  // Between two calls, only the prices of the ids 0 to 19 differ. The volumes stay at 400 down to
  // 1, so that a new order by volume can't be a reason to render.
  const records = repeat(MARKETS, (id) => ({
    InstrumentId: id,
    Rolling24HrVolume: MARKETS - id,
    LastTradedPx: 1000 + (id < MOVING ? moves : 0),
    BestBid: 0,
    BestOffer: 0,
    Rolling24HrPxChangePercent: 1,
    SessionHigh: 0,
    SessionLow: 0,
  }));
  marketStore.setMarketsMobile(
    TradingManager.getMarketsFromSummary(records, QOVA_CONFIG.instruments, [], false),
  );
};

const List = observer(() =>
  marketStore.marketsMobile.map((market, index) => (
    <Counted key={market.instrumentId}>
      <Market
        favorites={[3]}
        index={index}
        marketMobile={market}
        query=""
        setInstrumentAsFavorite={doNothing}
      />
    </Counted>
  )),
);

test('renders only the markets whose prices changed', () => {
  const product = { productId: 1, symbol: 'BTC', fullName: 'Bitcoin', color: '#F7931A' };
  QOVA_CONFIG.setProducts([product as ProductConfig]);
  QOVA_CONFIG.setInstruments(
    repeat(MARKETS, (id) => ({ instrumentId: id, product1Id: 1, product2Id: 1 }) as InstrumentConfig),
  );
  storeSummary(0);
  render(
    <NavigationContext.Provider
      value={{ navigate: doNothing } as unknown as ContextType<typeof NavigationContext>}
    >
      <StoresProvider appStore={appStore}>
        <List />
      </StoresProvider>
    </NavigationContext.Provider>,
  );
  // Leaves out the first render of the list, which counts every row.
  renders = 0;
  act(() => storeSummary(1));
  // Writes to the stream directly, because Jest's `console.log` would add the place of the call to
  // the text.
  process.stdout.write(
    `${MARKETS} markets, ${MOVING} prices change: ${renders} rows render (limit ${MOVING})\n`,
  );
});

test('updates the order book without rendering any React component', () => {
  // Collects the values that each `BookItem` hands over. The test then sets them from outside,
  // without changing any props or state.
  const rows: BookRowValues[] = [];
  render(
    <View>
      {repeat(LEVELS, (level) => (
        <Counted key={level}>
          <BookItem onPress={doNothing} setSharedValue={(values) => rows.push(values)} />
        </Counted>
      ))}
    </View>,
  );
  renders = 0;
  // Starts at 1 and rises, so that each update writes values that differ from the previous ones.
  for (let update = 1; update <= UPDATES; update++) {
    act(() => {
      for (const { price, quantity, width } of rows) {
        price.set(String(update));
        quantity.set(String(update));
        width.set(update);
      }
    });
  }
  process.stdout.write(
    `${rows.length} rows of the order book, ${UPDATES} updates: ${renders} renders (limit 0)\n`,
  );
});
