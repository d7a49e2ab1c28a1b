import type { ComponentProps, PropsWithChildren } from 'react';
import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { COLORS, SIZES } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { PortfolioChart } from './portfolio_chart';

type Chart = ComponentProps<typeof PortfolioChart>;
type Props = PropsWithChildren<Pick<Chart, 'labels'> & { data?: Chart['data'] }>;

/** Shows a chart of the value of an account or of its stakes. Without `data`, shows the children instead. */
export function ValueChart({ data, labels, children }: Props) {
  /**
   * Height of the chart. Undefined until it has been measured. The chart isn't drawn before that, because it would jump
   * when its height changes.
   */
  const [height, setHeight] = useState<number>();
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // Ignore a height of 0, which a hidden tab reports. The chart must keep its size until the tab is visible again.
    if (layout.height) setHeight(Math.min(HEIGHT, layout.height - BUTTONS));
  };
  return (
    <View onLayout={measure} style={styles.chart}>
      {data ? null : children}
      {data && height ? (
        <PortfolioChart
          data={data}
          labels={labels}
          width={SIZES.WIDTH}
          height={height}
          color={COLORS.PICTON_BLUE}
          priceIncrement={0.01}
        />
      ) : null}
    </View>
  );
}

const HEIGHT = scaleHeight(145);
/**
 * Minimum height of the chart line. On small screens the line shrinks, so that the buttons of the time ranges remain
 * visible.
 */
const MIN_HEIGHT = scaleHeight(80);
const BUTTONS = scaleHeight(68);

const styles = StyleSheet.create({
  chart: {
    flexGrow: 1,
    justifyContent: 'center',
    alignItems: 'center',
    minHeight: MIN_HEIGHT + BUTTONS,
  },
});
