/*
 * Draws the compact header of a wallet page and ties its visibility to the activity sheet. `mode`
 * picks the price or the total balance. Both variants share one animated style that follows the
 * sheet's position, so dragging the sheet needs no render.
 */
import { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import type { ProductConfig } from '@/config/web_config';
import { WalletMode } from '@/stores/utils_store';
import { i18n } from '@/translations';
import { getCoverage } from '../sheet_stops';
import { getTotalBalance, type WalletData } from '../wallet_figures';
import { AnimatedHeader } from './animated_header';

type Props = {
  product: ProductConfig;
  mode: WalletMode;
  price?: string;
  priceDecimals: number;
  wallet?: WalletData;
  /** Position of the activity sheet's top edge. */
  position: SharedValue<number>;
};

/** Shows the price or the balance in the top row while the activity sheet covers the large header. */
export function SmallHeader({ product, mode, price, priceDecimals, wallet, position }: Props) {
  const { iconMobile, symbol } = product;
  // Halfway between the start of coverage and the top stop, the opacity is 0.5. At coverage 0 the
  // scale is 0 too, so the transparent header can't take touches meant for the tabs in the same
  // place.
  const animatedStyle = useAnimatedStyle(() => {
    const coverage = getCoverage(position.get());
    return { opacity: coverage, transform: [{ scale: coverage > 0 ? 1 : 0 }] };
  });
  return mode === WalletMode.Price ? (
    <AnimatedHeader
      iconMobile={iconMobile}
      number={price}
      decimalScale={priceDecimals}
      title={i18n.t('wallet:product_price', { value: symbol })}
      stylesProp={animatedStyle}
    />
  ) : (
    <AnimatedHeader
      iconMobile={iconMobile}
      number={getTotalBalance(wallet).toFixed()}
      of={product}
      title={i18n.t('wallet:total_balance')}
      stylesProp={animatedStyle}
    />
  );
}
