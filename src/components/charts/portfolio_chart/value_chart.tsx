import type { ComponentProps, PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, SIZES } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { PortfolioChart } from './portfolio_chart';

type Chart = ComponentProps<typeof PortfolioChart>;
type Props = PropsWithChildren<Pick<Chart, 'labels'> & { data?: Chart['data'] }>;

/** What everything of a tab was worth; the children until that is known. */
export const ValueChart = ({ data, labels, children }: Props) => (
  <View style={styles.chart}>
    {data ? (
      <PortfolioChart
        data={data}
        labels={labels}
        width={SIZES.WIDTH}
        height={HEIGHT}
        color={COLORS.PICTON_BLUE}
        priceIncrement={0.01}
      />
    ) : (
      children
    )}
  </View>
);

const HEIGHT = scaleHeight(145);

const styles = StyleSheet.create({
  chart: {
    flexGrow: 1,
    justifyContent: 'center',
    alignItems: 'center',
    minHeight: HEIGHT + scaleHeight(80),
  },
});
