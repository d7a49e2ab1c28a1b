import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import type { InstrumentConfig } from '@/config/web_config';
import type { SizedOrder } from '@/services/trading/engine_order';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import type { AppStore } from '@/stores/app_store';
import { StoresProvider } from '@/stores/context';
import { type DraftInput, useDraft } from './use_draft';

const appStore = {
  marketStore: { marketsMobile: [] },
  userStore: { accountPositions: [{ ProductId: 5, Amount: 300, Hold: 200 }] },
} as unknown as AppStore;
const wrapper = ({ children }: PropsWithChildren) => (
  <StoresProvider appStore={appStore}>{children}</StoresProvider>
);

const instrument = {
  product2Id: 5,
  priceIncrement: 0.01,
  quantityIncrement: 0.001,
  minimumQuantity: 0.001,
} as InstrumentConfig;

test('replaces the buy order in the form when the user starts a sell order on the chart, and fills in the chosen price', () => {
  const buy: DraftInput = { side: OrderSide.Buy, orderType: OrderType.Limit, instrument };
  const { result, rerender } = renderHook(useDraft, { wrapper, initialProps: buy });
  rerender({ ...buy, defaultPriceLimit: { price: '100' } });
  expect(result.current.draft).toMatchObject({ side: OrderSide.Buy, limitPrice: '100' });
  rerender({ ...buy, side: OrderSide.Sell, defaultPriceLimit: { price: '1,200.50' } });
  expect(result.current.draft).toMatchObject({ side: OrderSide.Sell, limitPrice: '1200.5', size: '' });
});

test('allows an edited order to spend the available balance and the amount that is already on hold for the order', () => {
  const stored = { Side: 'Buy', OrderType: 'Limit', Quantity: 2, Price: 100 } as SizedOrder;
  const editOrder = { stored, price: 100 };
  const input: DraftInput = { side: OrderSide.Buy, orderType: OrderType.Limit, instrument, editOrder };
  const { result } = renderHook(useDraft, { wrapper, initialProps: input });
  expect(result.current.draft).toMatchObject({ size: '2', limitPrice: '100', total: '200' });
  act(() => result.current.edit({ field: 'size', text: '3' }));
  expect(result.current.view.canSend).toBe(true);
  act(() => result.current.edit({ field: 'size', text: '3.001' }));
  expect(result.current.view.problem).toBe('simple_trading:insufficient_funds');
});
