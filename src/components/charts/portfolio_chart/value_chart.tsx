import type { ComponentProps, PropsWithChildren } from 'react';
import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { COLORS, SIZES } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { PortfolioChart } from './portfolio_chart';

type Chart = ComponentProps<typeof PortfolioChart>;
type Props = PropsWithChildren<Pick<Chart, 'labels'> & { data?: Chart['data'] }>;

/** What everything of a tab was worth; the children until that is known. */
export function ValueChart({ data, labels, children }: Props) {
  const [room, setRoom] = useState(HEIGHT + BUTTONS);
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.height) setRoom(layout.height); // a hidden tab has none
  };
  return (
    <View onLayout={measure} style={styles.chart}>
      {data ? (
        <PortfolioChart
          data={data}
          labels={labels}
          width={SIZES.WIDTH}
          height={Math.min(HEIGHT, room - BUTTONS)}
          color={COLORS.PICTON_BLUE}
          priceIncrement={0.01}
        />
      ) : (
        children
      )}
    </View>
  );
}

const HEIGHT = scaleHeight(145);
/** Where there is less room, the line gives way to the buttons of the time ranges. */
const LEAST = scaleHeight(80);
const BUTTONS = scaleHeight(68);

const styles = StyleSheet.create({
  chart: {
    flexGrow: 1,
    justifyContent: 'center',
    alignItems: 'center',
    minHeight: LEAST + BUTTONS,
  },
});
