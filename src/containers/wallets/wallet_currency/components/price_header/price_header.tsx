import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { PriceChange } from '@/components/list_items/price_change/price_change';
import { AnimatedText } from '@/components/text/animated_text';
import { COLORS, INK } from '@/config/theme';
import type { ProductConfig } from '@/config/web_config';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { TimeRange } from '@/stores/utils_store';
import { i18n } from '@/translations';
import { amountDigits } from '@/utils/amount_digits';
import { decimalOrZero } from '@/utils/decimal';
import { Figure } from '../../../wallets/figure';
import { priceChange, totalBalance, type WalletData } from '../../wallet_figures';
import { Dimmed, Fact, factStyle, HeaderCard } from '../header_card';
import { readoutStyle } from '../readout_style';

type Props = {
  walletData?: WalletData;
  product: ProductConfig;
  /** The chart's range, for which the change is told. */
  activePriceIndex: TimeRange;
  /** What the chart reads, and what it reads at rest. */
  priceFocus: SharedValue<string>;
  priceAtRest: string;
  opacity: SharedValue<number>;
};

/** What a product costs, and how its owner has done with it. */
export const PriceHeader = memo(function PriceHeader(props: Props) {
  const { walletData, product, activePriceIndex, priceFocus, opacity } = props;
  if (!walletData) return null;
  const { symbol, iconMobile, decimalPlaces } = product;
  const { avgBuy = 0, avgSell = 0, totalPNL = 0 } = walletData;
  const change = priceChange(walletData, activePriceIndex).toNumber();
  const hasGained = decimalOrZero(totalPNL).gt(0);
  return (
    <HeaderCard
      icon={iconMobile}
      title={i18n.t('wallet:product_price', { value: symbol })}
      opacity={opacity}
      facts={
        <>
          <Fact name="wallet:total_balance">
            <Figure
              value={totalBalance(walletData).toFixed()}
              {...amountDigits(symbol, decimalPlaces)}
              cutLength={9}
              style={factStyle}
            />
          </Fact>
          <Fact name="wallet:avg_buy">
            <Figure value={avgBuy} prefix="$" cutLength={9} style={factStyle} />
          </Fact>
          <Fact name="wallet:avg_sell">
            <Figure value={avgSell} prefix="$" cutLength={9} style={factStyle} />
          </Fact>
          <Fact name="wallet:total_pnl">
            <Figure
              value={totalPNL}
              prefix="$"
              cutLength={9}
              style={[factStyle, { color: hasGained ? INK.rise : INK.fall }]}
            />
          </Fact>
        </>
      }
    >
      <AnimatedText text={priceFocus} style={readoutStyle(props.priceAtRest)} />
      <Dimmed opacity={opacity}>
        <View style={[styles.badge, change < 0 && styles.fallen]}>
          <PriceChange percent={change} arrowSize={8} />
        </View>
      </Dimmed>
    </HeaderCard>
  );
});

const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: scaleWidth(8),
    paddingVertical: scaleHeight(4),
    borderRadius: scaleHeight(6),
    backgroundColor: COLORS.TRADEWIND_01,
  },
  fallen: { backgroundColor: COLORS.MANDY_01 },
});
