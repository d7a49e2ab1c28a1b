import { render, screen } from '@testing-library/react-native';
import type { InstrumentConfig } from '@/config/web_config';
import { OrderSide } from '@/services/trading/order_vocabulary';
import type { Level2Book } from '@/stores/level2_book';
import { TradingFooter } from './advanced_trading/trading_footer';
import { SideTabs } from './order_parts/side_tabs';

const instrument = { priceDecimals: 2 } as InstrumentConfig;
const book = { isLive: true, lvl2Data: [{ Side: OrderSide.Sell, Price: 95 }] } as Level2Book;
const ignore = () => undefined;

test.each([
  [
    'trading buttons',
    <TradingFooter key="" instrument={instrument} book={book} onPressBuy={ignore} onPressSell={ignore} />,
  ],
  [
    'tabs of an order',
    <SideTabs key="" chosen={OrderSide.Buy} choose={ignore} prices={{ 0: 95, 1: 0 }} decimals={2} />,
  ],
])('shows a dash instead of a price on the %s if there are no buy orders', (_, element) => {
  render(element);
  screen.getByText('95.00');
  screen.getByText('-');
});
