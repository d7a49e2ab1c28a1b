import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { canTrade, getTradingProblem } from '@/actions/gates/trading_problem';
import { LineChart } from '@/components/charts/line_chart/line_chart';
import { BaseRow } from '@/components/list_items/base_row/base_row';
import { Dotted } from '@/components/list_items/base_row/dotted';
import { Logo } from '@/components/list_items/base_row/logo';
import { BaseText } from '@/components/text/base_text';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { COLORS, FONTS, INK, SIZES, TEXT } from '@/config/theme';
import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { ContextMenu } from '@/platform/context_menu';
import { platformOS } from '@/platform/os';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import type { MarketRow } from '@/services/market_row';
import { useStores } from '@/stores/context';
import { getMarketMenu } from './market_menu';
import { MarketPrice } from './market_price';

type Props = {
  marketMobile: MarketRow;
  instrument: InstrumentConfig;
  base: ProductConfig;
  hasFavorites: boolean;
  setInstrumentAsFavorite: (market: MarketRow) => void;
};

const { ADVANCED_TRADING, SIMPLE_TRADING } = SCREENS_CONFIG.MARKETS;
const NO_PRICES: number[] = [];
const FADE_MS = 400;
const fades = platformOS.isIOS && {
  entering: FadeIn.duration(FADE_MS),
  exiting: FadeOut.duration(FADE_MS),
};

export const MarketCard = observer((props: Props) => {
  const { marketMobile, instrument, base, hasFavorites, setInstrumentAsFavorite } = props;
  const appStore = useStores();
  const { marketStore, userStore } = appStore;
  const { navigate } = useAppNavigation();
  const { instrumentId, product1Symbol, product2Symbol, priceIncrement } = instrument;
  const { isFavorite, weeklyChartData } = marketMobile;

  const openSimpleTrading = (tab?: { activeTabIndex: number }) =>
    navigate(SIMPLE_TRADING, {
      active: product1Symbol,
      activeFiat: product2Symbol,
      isModalType: true,
      ...tab,
    });
  /**
   * Opens the simple or the advanced trading screen, depending on the user's setting. Users who may not trade always
   * get the advanced screen, because they can still cancel open orders there.
   */
  const openTrading = () => {
    if (marketStore.isAdvancedTradingOn || getTradingProblem(userStore))
      navigate(ADVANCED_TRADING, { instrumentId, icon: base.iconMobile });
    else openSimpleTrading();
  };
  const runMenuAction = (key: string) => {
    if (key === 'star') setInstrumentAsFavorite(marketMobile);
    else if (canTrade(appStore)) openSimpleTrading({ activeTabIndex: key === 'buy' ? 0 : 1 });
  };

  return (
    <ContextMenu actions={getMarketMenu(product1Symbol, isFavorite)} onPick={runMenuAction}>
      <Animated.View {...fades} style={styles.place}>
        <BaseRow
          activeOpacity={0.8}
          onPress={openTrading}
          icon={<Logo uri={base.iconMobile} />}
          title={
            <BaseText numberOfLines={1} style={[styles.name, base.fullName.length > 15 && styles.long]}>
              {base.fullName}
            </BaseText>
          }
          subtitle={
            <Dotted
              left={product1Symbol}
              right={product2Symbol}
              dot={2}
              dotColor={COLORS.CADET_BLUE}
              style={styles.pair}
            />
          }
          style={[styles.row, hasFavorites && !isFavorite && styles.tinted]}
        >
          <LineChart
            data={weeklyChartData ?? marketStore.chartData.get(instrumentId) ?? NO_PRICES}
            color={base.color}
            customMargin={2}
            style={styles.chart}
            withVerticalLabels={false}
          />
          <MarketPrice market={marketMobile} priceIncrement={priceIncrement} />
        </BaseRow>
      </Animated.View>
    </ContextMenu>
  );
});

const styles = StyleSheet.create({
  place: { marginVertical: 3, borderRadius: scaleHeight(12) },
  row: {
    minHeight: scaleHeight(64),
    paddingHorizontal: scaleWidth(12),
    backgroundColor: COLORS.WHITE,
  },
  tinted: { backgroundColor: COLORS.AMETHYST_SMOKE_01 },
  name: { ...TEXT.row, fontFamily: FONTS.REGULAR },
  long: { fontSize: scaleFont(13) },
  pair: { color: INK.quiet },
  // The chart is narrower on the smallest phones, because market names need the space.
  chart: { width: scaleWidth(SIZES.WIDTH < 350 ? 50 : 70), height: scaleHeight(40) },
});
