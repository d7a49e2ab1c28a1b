import type { ImageSourcePropType } from 'react-native';
import type { OrderSide } from '@/services/trading/order_vocabulary';

export type AdvancedExchangeProps = {
  isVisible: boolean;
  hide: () => void;
  /** The side on opening. */
  initialTabIndex: OrderSide;
  accountId: number;
  instrumentId: number;
  /** Named in questions for the fee. */
  productId: number;
  /** Symbols of what is bought or sold, and of what is paid or received. */
  abbreviation1: string;
  abbreviation2: string;
  currencyIcon: ImageSourcePropType;
  currencyIconFiat: ImageSourcePropType;
  /** What there is to sell. */
  currentBalanceValue: number | string;
  quantityIncrement: number;
  priceIncrement: number;
  minimumQuantity: number;
  /** They stand under the two sides; trailing orders can follow them. */
  buyValue: number;
  sellValue: number;
};
