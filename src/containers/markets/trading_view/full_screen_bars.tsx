import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/icon_button';
import { Dotted } from '@/components/list_items/base_row/dotted';
import { PriceChange } from '@/components/list_items/price_change';
import { PriceText } from '@/components/text/price_text';
import { COLORS, INK_ON_DARK, TEXT } from '@/config/theme';
import type { InstrumentConfig } from '@/config/web_config';
import { isNotchDevice, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { FULL_SCREEN_CHART_INTERVALS } from './chart_intervals';
import { IntervalButton } from './interval_button';
import type { ChartControls } from './use_chart_controls';

type HeaderProps = Pick<ChartControls, 'interval' | 'chooseInterval'> & { instrument: InstrumentConfig };

/** Bar above the full-screen chart with the market, its price and the chart intervals. */
export const FullScreenHeader = observer(({ instrument, interval, chooseInterval }: HeaderProps) => {
  const { instrumentId, product1Symbol, product2Symbol, priceDecimals } = instrument;
  const market = useStores().marketStore.getRow(instrumentId);
  return (
    <View style={styles.header}>
      <View style={styles.line}>
        <Dotted left={product1Symbol} right={product2Symbol} style={styles.text} />
        {market ? (
          <>
            <PriceChange isDark arrowSize={8} percent={market.priceChangePercent24H} />
            <PriceText price={market.price} decimals={priceDecimals} style={styles.text} />
          </>
        ) : null}
      </View>
      <View style={styles.intervals}>
        {FULL_SCREEN_CHART_INTERVALS.map((one) => (
          <IntervalButton
            key={one.value}
            title={one.title}
            isActive={one.title === interval.title}
            onPress={() => chooseInterval(one)}
            style={styles.interval}
          />
        ))}
      </View>
    </View>
  );
});

type SideProps = Pick<ChartControls, 'showIndicators' | 'showSettings'> & { leave: () => void };

/** Buttons at the right edge of the full-screen chart. */
export const FullScreenSide = ({ leave, showIndicators, showSettings }: SideProps) => (
  <View style={styles.side}>
    <IconButton
      label="trading_view:leave_full_screen"
      type="simple"
      name="size-actual"
      color={COLORS.WHITE}
      onPress={leave}
    />
    <IconButton
      label="trading_view:indicators"
      type="ant"
      name="areachart"
      color={INK_ON_DARK.quiet}
      onPress={showIndicators}
    />
    <IconButton
      label="trading_view:settings"
      type="ionicons"
      name="settings-sharp"
      color={INK_ON_DARK.quiet}
      onPress={showSettings}
    />
  </View>
);

const styles = StyleSheet.create({
  header: { height: 60, paddingLeft: isNotchDevice ? 30 : scaleWidth(10), paddingRight: 50 },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(14), height: 30 },
  text: { ...TEXT.label, color: COLORS.WHITE },
  intervals: { flexDirection: 'row' },
  interval: { flex: 1 },
  side: { alignItems: 'center', gap: 30, width: 50, paddingTop: 10 },
});
