/*
 * Builds the start screen from two separate sources. The ticker tape gets its rows from useMarkets
 * and its chart data from the market store, while the tabs, price card and large chart show one of
 * the instruments picked when the screen opens. A short delay holds back both the tape and the
 * requests for the large charts. Until an instrument's chart has arrived, a spinner of fixed
 * height takes its place; the buttons for signing up and signing in don't depend on any of this
 * data.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { images } from '@/assets/images';
import { BaseButton } from '@/components/buttons/base_button';
import { FocusSimpleChart } from '@/components/charts/focus_simple_chart/focus_simple_chart';
import { Spinner } from '@/components/spinner';
import { BaseTopTabs } from '@/components/tabs/base_top_tabs';
import { BaseText } from '@/components/text/base_text';
import { HorizontalCharts } from '@/components/ticker_tape/horizontal_charts';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { COLORS, INK_ON_DARK, SIZES, TEXT } from '@/config/theme';
import { useHasSettled } from '@/listeners/use_has_settled';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { animateLayout } from '@/platform/layout_animation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { i18n, phrase } from '@/translations';
import { forgetOldKeys } from './forget_old_keys';
import { getFirstMarkets } from './get_first_markets';
import { PriceCard } from './price_card';
import { useMarkets } from './use_markets';
import { useSeries } from './use_series';

/**
 * Delay in ms before the price charts are rendered. Without this delay, the splash screen would stay visible for
 * longer.
 */
const CHARTS_DELAY = 200;

/** First screen for new users: live prices, and buttons for signing up and signing in. */
export const Start = observer(() => {
  const { marketStore } = useStores();
  const { navigate } = useAppNavigation();
  // The function itself is passed, so React calls it only for the first render. The array then
  // stays the same object, which useSeries needs: its effect depends on the array and would start
  // loading again with a new one.
  const [instruments] = useState(getFirstMarkets);
  const [active, setActive] = useState(0);

  useEffect(() => {
    void forgetOldKeys();
  }, []);
  const markets = useMarkets();
  const areChartsDue = useHasSettled(CHARTS_DELAY);
  // While the delay runs, this returns an empty map and requests nothing.
  const charts = useSeries(instruments, areChartsDue);

  // Undefined if the list is empty. The tabs, price card and chart are then left out together.
  const instrument = instruments[active];
  // An entry appears only after all periods of that instrument have loaded, so a partly loaded
  // chart still shows the spinner.
  const series = instrument && charts.get(instrument.instrumentId);
  // The animation is requested before the state changes, so that it can cover the layout that
  // results from the new tab.
  const choose = (index: number) => {
    animateLayout();
    setActive(index);
  };

  // The tabs stay disabled until the map holds a chart for each instrument: with five instruments,
  // a size of 4 still blocks them and 5 releases them. The key on the chart makes React mount a
  // new one per instrument, so no state of the previous chart carries over.
  return (
    <View style={styles.page}>
      <View style={styles.market}>
        <View style={styles.tape}>
          {areChartsDue && markets.length ? (
            <HorizontalCharts markets={markets} charts={marketStore.chartData} />
          ) : null}
        </View>
        <Image accessibilityLabel="QOVA" source={images.qovaLabel} style={styles.logo} />
        {instrument ? (
          <>
            <BaseTopTabs
              darkMode
              tabs={instruments.map(({ product1Symbol }) => phrase(product1Symbol))}
              activeTabIndex={active}
              setActiveTab={choose}
              disabled={charts.size < instruments.length}
            />
            <PriceCard instrument={instrument} />
            {series ? (
              <FocusSimpleChart
                key={instrument.instrumentId}
                data={series}
                width={SIZES.WIDTH}
                height={CHART_HEIGHT}
                color={COLORS.PICTON_BLUE}
                priceIncrement={instrument.priceIncrement}
                strokeWidth={2.5}
                disableRows
                isDark
              />
            ) : (
              <View style={styles.waiting}>
                <Spinner />
              </View>
            )}
          </>
        ) : null}
      </View>
      <View style={styles.footer}>
        <BaseButton gradient text="start:get_started" onPress={() => navigate(SCREENS_CONFIG.AUTH.SIGN_UP)} />
        <TouchableOpacity
          accessibilityLabel={i18n.t('start:sign_in')}
          accessibilityRole="button"
          activeOpacity={0.7}
          onPress={() => navigate(SCREENS_CONFIG.AUTH.SIGN_IN)}
          style={styles.signIn}
        >
          <BaseText textKey="start:have_account" style={styles.question} />
          <View style={styles.label}>
            <BaseText textKey="start:sign_in" style={styles.labelText} />
          </View>
        </TouchableOpacity>
      </View>
    </View>
  );
});

/**
 * The component above reads this only when it renders, after the module has loaded. The styles
 * below read it at once, so it has to stay above them.
 */
const CHART_HEIGHT = scaleHeight(190);

/**
 * The footer needs its own background, although it has the colour of the page: it is drawn after
 * the market area and hides whatever part of the chart reaches below it.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    paddingTop: SIZES.TOP_INSET + scaleHeight(10),
    backgroundColor: COLORS.PORT,
  },
  /** Area with the price chart. On small screens, the buttons cover the lower end of the chart. */
  market: { flex: 1, minHeight: 0, justifyContent: 'space-evenly' },
  tape: { height: scaleHeight(70) },
  logo: { alignSelf: 'center', resizeMode: 'contain' },
  /**
   * Placeholder for a chart that is loading. It is as tall as the chart and its buttons, so that nothing moves when the
   * chart appears.
   */
  waiting: { height: CHART_HEIGHT + scaleHeight(35), alignItems: 'center', justifyContent: 'center' },
  footer: {
    paddingHorizontal: scaleWidth(20),
    paddingBottom: SIZES.PAGE_FOOT,
    backgroundColor: COLORS.PORT,
  },
  signIn: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    marginTop: scaleHeight(12),
    gap: scaleWidth(10),
  },
  question: { ...TEXT.body, color: INK_ON_DARK.quiet },
  label: {
    paddingHorizontal: scaleWidth(12),
    paddingVertical: scaleHeight(6),
    borderRadius: scaleHeight(8),
    backgroundColor: COLORS.RHINO,
  },
  labelText: {
    ...TEXT.label,
    color: COLORS.WHITE,
  },
});
