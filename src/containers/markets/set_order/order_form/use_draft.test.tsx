import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import type { InstrumentConfig } from '@/config/web_config';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import type { AppStore } from '@/stores/app_store';
import { StoresProvider } from '@/stores/context';
import { type DraftInput, useDraft } from './use_draft';

const appStore = {
  marketStore: { marketsMobile: [] },
  userStore: { accountPositions: [] },
} as unknown as AppStore;
const wrapper = ({ children }: PropsWithChildren) => (
  <StoresProvider appStore={appStore}>{children}</StoresProvider>
);

test('when the user starts a sell order on the chart, replaces the buy order in the form and fills in the chosen price', () => {
  const instrument = { priceIncrement: 0.01, quantityIncrement: 0.001 } as InstrumentConfig;
  const buy: DraftInput = { side: OrderSide.Buy, orderType: OrderType.Limit, instrument };
  const { result, rerender } = renderHook(useDraft, { wrapper, initialProps: buy });
  rerender({ ...buy, defaultPriceLimit: { price: '100' } });
  expect(result.current.draft).toMatchObject({ side: OrderSide.Buy, limitPrice: '100' });
  rerender({ ...buy, side: OrderSide.Sell, defaultPriceLimit: { price: '1,200.50' } });
  expect(result.current.draft).toMatchObject({ side: OrderSide.Sell, limitPrice: '1200.5', size: '' });
});
