/*
 * Lays the wallet's price chart and balance chart on top of each other and shows the one that
 * `mode` selects. Both get the same size, colour and opacity value, but each has its own data,
 * increment and readout. The parent holds the time range of the price chart; the balance chart
 * receives none from here.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut, type SharedValue } from 'react-native-reanimated';
import { FocusSimpleChart } from '@/components/charts/focus_simple_chart/focus_simple_chart';
import { AfterOpening } from '@/components/wrappers/after_opening';
import { SIZES } from '@/config/theme';
import { type TimeRange, WalletMode } from '@/stores/utils_store';
import { CHART_HEIGHT } from '../sheet_stops';
import type { WalletData } from '../wallet_figures';

type Props = {
  wallet: WalletData;
  mode: WalletMode;
  color: string;
  priceIncrement: number;
  /** Current price in CAD, shown while no finger touches the chart. */
  price?: string;
  value: string;
  priceReadout: SharedValue<string>;
  valueReadout: SharedValue<string>;
  opacity: SharedValue<number>;
  priceRange: TimeRange;
  setPriceRange: (range: TimeRange) => void;
};

/**
 * Increment of the balance chart. The price chart uses the product's `priceIncrement` instead.
 */
const CENT = 0.01;

/**
 * The price chart and the balance chart of a wallet. Only one of them is visible, but both stay mounted to keep their
 * selected time range.
 */
export const Charts = memo(function Charts(props: Props) {
  const { wallet, mode, color, priceIncrement, opacity } = props;
  const chartProps = {
    color,
    portfolioOpacity: opacity,
    width: SIZES.WIDTH,
    height: CHART_HEIGHT,
    strokeWidth: 2.5,
  };
  // A mode other than Price shows the balance chart.
  const isPrice = mode === WalletMode.Price;
  // An unknown price is passed on as undefined, because Number(undefined) would give the chart
  // NaN.
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut}>
      <View aria-hidden={!isPrice} style={!isPrice && styles.hidden}>
        <AfterOpening isVisible={isPrice}>
          <FocusSimpleChart
            {...chartProps}
            priceIncrement={priceIncrement}
            data={wallet.priceCharts}
            defaultShared={props.price === undefined ? undefined : Number(props.price)}
            sharedValue={props.priceReadout}
            timeRange={props.priceRange}
            setTimeRange={props.setPriceRange}
          />
        </AfterOpening>
      </View>
      <View aria-hidden={isPrice} style={[styles.overlay, isPrice && styles.hidden]}>
        <AfterOpening isVisible={!isPrice}>
          <FocusSimpleChart
            {...chartProps}
            isFiat
            priceIncrement={CENT}
            data={wallet.balanceCharts}
            defaultShared={Number(props.value)}
            sharedValue={props.valueReadout}
          />
        </AfterOpening>
      </View>
    </Animated.View>
  );
});

/**
 * The balance chart is an overlay, so the price chart alone gives the container its height.
 * Scaling to 0 hides a chart without changing the layout, so that height remains while the price
 * chart is hidden.
 */
const styles = StyleSheet.create({
  overlay: StyleSheet.absoluteFill,
  hidden: { transform: [{ scale: 0 }] },
});
