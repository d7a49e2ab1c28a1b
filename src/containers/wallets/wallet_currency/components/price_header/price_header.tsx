/*
 * Renders the price card at the top of a wallet page: a large price, a badge with the change over
 * the selected range, and facts about the user's holding. The facts and the badge are worked out
 * from `walletData` during rendering. The large number follows the shared value `priceFocus`
 * instead, so a finger on the chart can change it without a new render. `opacity` goes to both the
 * card and the badge, so they fade together.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { PriceChange } from '@/components/list_items/price_change';
import { AmountText } from '@/components/text/amount_text';
import { AnimatedText } from '@/components/text/animated_text';
import { NumberText } from '@/components/text/number_text';
import { COLORS, INK } from '@/config/theme';
import type { ProductConfig } from '@/config/web_config';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { TimeRange } from '@/stores/utils_store';
import { i18n } from '@/translations';
import { CAD } from '@/utils/amount_text';
import { type BigNumber, decimalOrZero } from '@/utils/decimal';
import { getAverageDecimals, getPriceChange, getTotalBalance, type WalletData } from '../../wallet_figures';
import { Dimmed, FACT_ROOM, Fact, factStyle, HeaderCard } from '../header_card';
import { getReadoutStyle } from '../readout_style';

type Props = {
  walletData?: WalletData;
  product: ProductConfig;
  /** Time range selected in the price chart. The price change is shown for this range. */
  activePriceIndex: TimeRange;
  /** Formatted current price, or the past price at the finger's position on the chart. */
  priceFocus: SharedValue<string>;
  /**
   * Text that sets the font size of the large number. It doesn't follow the finger, so the size
   * stays the same while `priceFocus` changes.
   */
  idlePriceText: string;
  /** Number of decimals of prices in the product's main market. */
  priceDecimals: number;
  /**
   * 1 while no finger touches the chart, less than 1 during a touch.
   */
  opacity: SharedValue<number>;
};

/**
 * Shared by the total balance and the profit. A `style` given after the spread replaces this one,
 * which is why the profit repeats `factStyle` next to its color.
 */
const factProps = { isBare: true, room: FACT_ROOM, style: factStyle };

/** Header card with the price of a product, its price change, and the user's average prices and profit. */
export const PriceHeader = memo(function PriceHeader(props: Props) {
  const { walletData, product, activePriceIndex, priceFocus, priceDecimals, opacity } = props;
  if (!walletData) return null;
  const { symbol, iconMobile } = product;
  const { avgBuy = 0, avgSell = 0, totalPNL = 0 } = walletData;
  // The sign picks the background of the badge: -2.5 adds `fallen`, which overrides the color of
  // `badge`, while 0 and 1.2 keep it.
  const change = getPriceChange(walletData, activePriceIndex).toNumber();
  const hasGained = decimalOrZero(totalPNL).gt(0);
  // The number of decimals is worked out for each price separately, so the two averages can differ
  // in precision.
  const renderAverage = (price: BigNumber.Value) => (
    <NumberText
      prefix="$"
      decimalScale={getAverageDecimals(price, priceDecimals)}
      room={FACT_ROOM}
      style={factStyle}
    >
      {price}
    </NumberText>
  );
  return (
    <HeaderCard
      icon={iconMobile}
      title={i18n.t('wallet:product_price', { value: symbol })}
      opacity={opacity}
      facts={
        <>
          <Fact name="wallet:total_balance">
            <AmountText {...factProps} of={product}>
              {getTotalBalance(walletData)}
            </AmountText>
          </Fact>
          <Fact name="wallet:avg_buy">{renderAverage(avgBuy)}</Fact>
          <Fact name="wallet:avg_sell">{renderAverage(avgSell)}</Fact>
          <Fact name="wallet:total_pnl">
            <AmountText
              {...factProps}
              of={CAD}
              prefix="$"
              style={[factStyle, { color: hasGained ? INK.rise : INK.fall }]}
            >
              {totalPNL}
            </AmountText>
          </Fact>
        </>
      }
    >
      <AnimatedText text={priceFocus} style={getReadoutStyle(props.idlePriceText)} />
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
