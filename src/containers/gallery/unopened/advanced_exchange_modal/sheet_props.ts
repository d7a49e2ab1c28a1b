import type { ImageSourcePropType } from 'react-native';
import type { OrderSide } from '@/services/trading/order_vocabulary';

export type AdvancedExchangeProps = {
  isVisible: boolean;
  hide: () => void;
  /** Side (buy or sell) that is selected when the sheet opens. */
  initialTabIndex: OrderSide;
  accountId: number;
  instrumentId: number;
  /** Id of the product for which the fee is requested. */
  productId: number;
  /** Symbol of the traded asset, such as "BTC". `abbreviation2` is the symbol of the currency in which it is priced. */
  abbreviation1: string;
  abbreviation2: string;
  currencyIcon: ImageSourcePropType;
  currencyIconFiat: ImageSourcePropType;
  /** Available balance of the traded asset. */
  currentBalanceValue: number | string;
  quantityIncrement: number;
  priceIncrement: number;
  minimumQuantity: number;
  /** Best bid. The "Buy" tab shows it, although buyers pay the ask price. */
  buyValue: number;
  /** Best ask. The "Sell" tab shows it, although sellers receive the bid price. */
  sellValue: number;
};
