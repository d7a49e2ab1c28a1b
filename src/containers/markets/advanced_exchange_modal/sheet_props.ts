import type { ImageSourcePropType } from 'react-native';
import type { OrderSide } from '@/services/trading/order_vocabulary';

export type AdvancedExchangeProps = {
  isVisible: boolean;
  hide: () => void;
  /** Side that is selected when the sheet opens. */
  initialTabIndex: OrderSide;
  accountId: number;
  instrumentId: number;
  /** Product for which the fee is requested. */
  productId: number;
  /** Symbols of the traded asset (1) and of the currency in which it is priced (2). */
  abbreviation1: string;
  abbreviation2: string;
  currencyIcon: ImageSourcePropType;
  currencyIconFiat: ImageSourcePropType;
  /** Available balance of the traded asset. */
  currentBalanceValue: number | string;
  quantityIncrement: number;
  priceIncrement: number;
  minimumQuantity: number;
  /** Prices shown below the two sides. Trailing orders can follow them. */
  buyValue: number;
  sellValue: number;
};
