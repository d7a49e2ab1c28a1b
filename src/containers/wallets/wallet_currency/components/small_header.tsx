import { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import type { ProductConfig } from '@/config/web_config';
import { WalletMode } from '@/stores/utils_store';
import { i18n } from '@/translations';
import { coverage } from '../sheet_stops';
import { totalBalance, type WalletData } from '../wallet_figures';
import { AnimatedHeader } from './animated_header';

type Props = {
  product: ProductConfig;
  mode: WalletMode;
  price?: string;
  priceDecimals: number;
  wallet?: WalletData;
  /** Where the sheet stands. */
  position: SharedValue<number>;
};

/** The price or the balance, while the sheet covers the large header. */
export function SmallHeader({ product, mode, price, priceDecimals, wallet, position }: Props) {
  const { iconMobile, symbol } = product;
  const appear = useAnimatedStyle(() => {
    const part = coverage(position.get());
    return { opacity: part, transform: [{ scale: part > 0 ? 1 : 0 }] };
  });
  return mode === WalletMode.Price ? (
    <AnimatedHeader
      iconMobile={iconMobile}
      number={price}
      decimalScale={priceDecimals}
      title={i18n.t('wallet:product_price', { value: symbol })}
      stylesProp={appear}
    />
  ) : (
    <AnimatedHeader
      iconMobile={iconMobile}
      number={wallet && totalBalance(wallet).toFixed()}
      of={product}
      title={i18n.t('wallet:total_balance')}
      stylesProp={appear}
    />
  );
}
