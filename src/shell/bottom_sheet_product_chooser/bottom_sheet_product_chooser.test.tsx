import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { LayerHost } from '@/components/overlays/layer_host';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { ProductConfig } from '@/config/web_config';
import type { AppStore } from '@/stores/app_store';
import { StoresProvider } from '@/stores/context';
import { UtilsStore } from '@/stores/utils_store';
import { BottomSheetProductChooser } from './bottom_sheet_product_chooser';
import { getOfferedProducts, searchProducts } from './offered_products';

// Reports the end of each animation 200 ms late, as a busy phone does.
jest.mock('react-native-worklets', () => ({
  ...jest.requireActual('react-native-worklets'),
  scheduleOnRN: (report: () => void) => setTimeout(report, 200),
}));

const product = (symbol: string, fullName: string, more: Partial<ProductConfig> = {}) =>
  ({
    symbol,
    fullName,
    type: 'CryptoCurrency',
    iconMobile: 'https://a.example/a.png',
    ...more,
  }) as ProductConfig;

const BTC = product('BTC', 'Bitcoin');
const ETH = product('ETH', 'Ethereum');
const CAD = product('CAD', 'Canadian Dollar', { type: 'NationalCurrency' });
const HIDDEN = product('XBT', 'Private', { isPrivate: true });

test('lists only products that are open to the public, with national currencies first', () => {
  expect(getOfferedProducts([BTC, HIDDEN, ETH, CAD])).toEqual([CAD, BTC, ETH]);
});

test('finds products by a part of their symbol or name, in upper or lower case', () => {
  const products = [CAD, BTC, ETH];
  expect(searchProducts(products, 'tC')).toEqual([BTC]);
  expect(searchProducts(products, ' DOLL ')).toEqual([CAD]);
});

describe('returns the chosen product to the screen that has opened the product chooser', () => {
  let utilsStore: UtilsStore;
  const first = jest.fn();
  const second = jest.fn();
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  const open = (callback: typeof first) => act(() => utilsStore.askForProduct(callback));

  beforeEach(() => {
    jest.clearAllMocks();
    jest.useFakeTimers();
    utilsStore = new UtilsStore();
    QOVA_CONFIG.setProducts([BTC, ETH]);
    render(
      <StoresProvider appStore={{ utilsStore } as AppStore}>
        <LayerHost>
          <BottomSheetProductChooser />
        </LayerHost>
      </StoresProvider>,
    );
    open(first);
    wait(1000);
  });
  afterEach(() => {
    jest.useRealTimers();
    QOVA_CONFIG.setProducts([]);
  });

  test('passes a choice to the correct callback, even if a second chooser opens while the first one is closing', () => {
    fireEvent.press(screen.getByText('ETH'));
    wait(500);
    open(second);
    wait(1000);
    expect(first.mock.calls).toEqual([[ETH]]);
    expect(second).not.toHaveBeenCalled();
    expect(utilsStore.isProductChooserVisible).toBe(true);
    fireEvent.press(screen.getByText('BTC'));
    wait(1000);
    expect(second.mock.calls).toEqual([[BTC]]);
  });

  test('passes null to the callback if the user closes the chooser without a choice', () => {
    fireEvent.press(screen.getByLabelText('Close'));
    wait(1000);
    expect(first.mock.calls).toEqual([[null]]);
  });
});
