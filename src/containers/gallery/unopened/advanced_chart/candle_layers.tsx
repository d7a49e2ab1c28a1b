import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { COLORS } from '@/config/theme';
import { candlePaths, volumePath } from './candle_paths';
import type { Area, CandleData, Domain } from './chart_scale';

type Props = { candles: readonly CandleData[]; area: Area };

/**
 * Draws all candles of the same colour as a single path. A separate element for each candle would be slow, because
 * there can be hundreds of candles and the newest one changes all the time.
 */
export const Chart = memo(function Chart({ candles, domain, area }: Props & { domain: Domain }) {
  const { rise, fall } = candlePaths(candles, domain, area);
  return (
    <Svg aria-hidden pointerEvents="none" {...area} style={[styles.top]}>
      <Path d={rise} fill={COLORS.TRADEWIND} stroke={COLORS.TRADEWIND} strokeLinejoin="round" />
      <Path d={fall} fill={COLORS.FROLY} stroke={COLORS.FROLY} strokeLinejoin="round" />
    </Svg>
  );
});

export const VolumeChart = memo(function VolumeChart({ candles, area }: Props) {
  return (
    <Svg aria-hidden pointerEvents="none" {...area} style={[styles.bottom]}>
      <Path d={volumePath(candles, area)} fill={COLORS.EAST_BAY} />
    </Svg>
  );
});

const styles = StyleSheet.create({
  top: { position: 'absolute', top: 0, left: 0, overflow: 'visible' },
  bottom: { position: 'absolute', bottom: 0, left: 0 },
});
