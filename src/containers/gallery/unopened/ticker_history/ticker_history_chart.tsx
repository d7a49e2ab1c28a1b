/*
 * Draws a price chart with buttons for interval, chart type and time range, each opening a list.
 * The current choice is kept in one state, from which `useTickerHistory` loads candles and follows
 * the live price. A new choice therefore reloads the chart, and is also handed to the setters of
 * the stored preferences. The two exported charts share all of this and differ only in how they
 * show loading.
 */
import { type PropsWithChildren, useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { images } from '@/assets/images';
import { Icons } from '@/components/icons/icons';
import { LoadingNotice } from '@/components/loading_notice';
import { BaseText } from '@/components/text/base_text';
import { COLORS, SIZES, TEXT } from '@/config/theme';
import { AdvancedChart } from '@/containers/gallery/unopened/advanced_chart/advanced_chart';
import { TimeChartModal } from '@/containers/gallery/unopened/chart_pickers/time_chart_modal';
import { TimeIntervalChartModal } from '@/containers/gallery/unopened/chart_pickers/time_interval_chart_modal';
import { TypeChartModal } from '@/containers/gallery/unopened/chart_pickers/type_chart_modal';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n, type TextKey } from '@/translations';
import { type ChartDefaults, getInitialChoice, withInterval, withRange, withType } from './chart_defaults';
import { useTickerHistory } from './use_ticker_history';

type Props = ChartDefaults & {
  instrumentId: number;
  priceIncrement: number;
  /**
   * While this is false, nothing is loaded, but candles that are already there stay visible. When
   * it becomes true again, the history is loaded anew.
   */
  isSocketSessionConnected: boolean;
};

/**
 * One state names the open list, so two lists can't be visible at once. Undefined means that all
 * are closed.
 */
type Picker = 'range' | 'interval' | 'type';

/**
 * Price chart for the trading screen. Blocks the app while the chart is loading for a new market or with new settings.
 * Not used by any screen yet.
 */
export const AdvancedTradingChart = (props: Props & { setIsAppBlocked: (isBlocked: boolean) => void }) => (
  <TickerHistoryChart {...props} setBlocked={props.setIsAppBlocked} />
);

/** Price chart for the order page. Shows a spinner while loading. Not used by any screen yet. */
export const SetOrderChart = (props: Props) => <TickerHistoryChart {...props} hasSpinner />;

/**
 * With neither option, loading shows just an empty area. A problem is shown in any case, together
 * with the means to reload.
 */
type ChartProps = Props & { setBlocked?: (isBlocked: boolean) => void; hasSpinner?: boolean };

function TickerHistoryChart({ instrumentId, priceIncrement, setBlocked, hasSpinner, ...props }: ChartProps) {
  const { isSocketSessionConnected } = props;
  // The stored preferences are read only on the first render. Later changes to these props don't
  // move an open chart, and a change of market keeps the current choice.
  const [choice, setChoice] = useState(() => getInitialChoice(props));
  const [open, setOpen] = useState<Picker>();
  // This object is new on each render, which is harmless because the effect in `useTickerHistory`
  // depends on the single values and not on the object.
  const market = { instrumentId, isSocketSessionConnected, setBlocked };
  // After a change of market, `candles` is empty until the new ones arrive, so prices of the old
  // market never appear under the new one. After a change of range or interval, the previous
  // candles stay until they're replaced.
  const { candles, problem, reload } = useTickerHistory(market, choice);

  const { value, interval, isCandle } = choice;
  const hide = () => setOpen(undefined);
  const picker = (name: Picker) => ({ isVisible: open === name, hide });
  const choose = (next: typeof choice) => {
    setChoice(next);
    hide();
  };

  // The interval button appears only for candles, because a line chart takes its spacing from the
  // range: a line over 24H has a point every 3600 seconds, whatever interval is chosen.
  return (
    <View>
      <View style={styles.header}>
        {isCandle ? (
          <Choice name="advanced_trading:interval" onPress={() => setOpen('interval')}>
            <BaseText style={styles.label}>{interval}</BaseText>
          </Choice>
        ) : null}
        <Choice name="advanced_trading:chart_type" onPress={() => setOpen('type')}>
          {(isCandle ? (['greenCandle', 'redCandle'] as const) : (['lineChartIcon'] as const)).map(
            (picture) => (
              <Image key={picture} source={images[picture]} />
            ),
          )}
        </Choice>
        <Choice name="advanced_trading:timeframe_title" onPress={() => setOpen('range')}>
          <BaseText style={styles.label}>{value}</BaseText>
        </Choice>
      </View>
      {candles.length && !problem ? (
        <AdvancedChart data={candles} value={value} isCandle={isCandle} priceIncrement={priceIncrement} />
      ) : (
        <View style={styles.empty}>
          {hasSpinner || problem ? (
            <LoadingNotice isDark isLoading={!problem} problem={problem} reload={reload} />
          ) : null}
        </View>
      )}
      <TimeChartModal
        {...picker('range')}
        value={value}
        isCandle={isCandle}
        confirm={(range) => {
          // Stops here because `withRange` would reset the interval. Someone who picked another
          // interval for 7D and then taps 7D again keeps that interval.
          if (range === value) return hide();
          // A new range brings its own initial interval, so both values have to be stored below.
          const next = withRange(choice, range);
          choose(next);
          props.setDefaultTimeframeTrade(next.value);
          props.setDefaultIntervalTrade(next.interval);
        }}
      />
      <TimeIntervalChartModal
        {...picker('interval')}
        activeRange={value}
        interval={interval}
        confirm={(chosen) => {
          if (chosen === interval) return;
          // Keeps the range, so only the interval needs storing.
          choose(withInterval(choice, chosen));
          props.setDefaultIntervalTrade(chosen);
        }}
      />
      <TypeChartModal
        {...picker('type')}
        isCandle={isCandle}
        confirm={(chosen) => {
          if (chosen === isCandle) return;
          props.setIsCandleDefaultValue(chosen);
          // Switching from candles at 1H to a line moves the range to 8H. Switching back to
          // candles leaves it at 8H.
          choose(withType(choice, chosen));
        }}
      />
    </View>
  );
}

/**
 * `name` is only spoken by screen readers. What the user sees on the button are the children.
 */
type ChoiceProps = PropsWithChildren<{ name: TextKey; onPress: () => void }>;

/**
 * Button that shows the current chart type, interval or time range, and opens a list from which the user can choose
 * another.
 */
const Choice = ({ name, onPress, children }: ChoiceProps) => (
  <TouchableOpacity
    accessibilityLabel={i18n.t(name)}
    accessibilityRole="button"
    activeOpacity={0.7}
    onPress={onPress}
    style={styles.choice}
  >
    {children}
    <Icons name="simple_arrow_down" size={8} color={COLORS.WHITE} />
  </TouchableOpacity>
);

/**
 * The 44 points of `choice` are deliberately unscaled, so the buttons stay large enough to tap on
 * small screens. `empty` reserves room while there's no chart: with a width of 400 and a scale of
 * 1, its height is 200 + 50 + 20 = 270.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', gap: scaleWidth(16), paddingHorizontal: scaleWidth(16) },
  choice: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(6), minWidth: 44, height: 44 },
  label: { ...TEXT.label, color: COLORS.WHITE },
  empty: { width: SIZES.WIDTH, height: SIZES.WIDTH / 2 + scaleHeight(50) + 20 },
});
