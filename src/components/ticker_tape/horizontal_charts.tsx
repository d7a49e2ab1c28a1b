import { useIsFocused } from '@react-navigation/native';
import { memo, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { SIZES } from '@/config/theme';
import { useAppState } from '@/listeners/use_app_state';
import { scaleHeight } from '@/platform/scale';
import type { MarketRow } from '@/services/market_row';
import { OmsService } from '@/services/oms_service';
import { CARD_PITCH, MarketStart } from '../list_items/market_start';
import { FixedTextSize } from '../text/text_size';
import { useTape } from './use_tape';

type Props = {
  markets: readonly MarketRow[];
  /** Prices of the last week by instrument id. Used for markets whose `weeklyChartData` is missing. */
  charts: ReadonlyMap<number, number[]>;
  /** True to show all price changes in grey, and to keep scrolling while a different screen is open. */
  isInitial?: boolean;
};

const NO_POINTS: number[] = [];

/** Endless row of market cards that scrolls automatically. */
export const HorizontalCharts = memo(function HorizontalCharts({ markets, charts, isInitial }: Props) {
  const rows = useMemo(() => markets.filter((row) => OmsService.isConfigured(row.instrumentId)), [markets]);
  const isFocused = useIsFocused();
  const isActive = useAppState() === 'active';
  const tape = useTape((isFocused || Boolean(isInitial)) && isActive, rows.length * CARD_PITCH - SIZES.WIDTH);
  if (!rows.length) return null;

  const card = ({ item }: { item: MarketRow }) => {
    const instrument = OmsService.getInstrument(item.instrumentId);
    if (!instrument) return null;
    return (
      <FixedTextSize value>
        <MarketStart
          abbreviation1={instrument.product1Symbol}
          abbreviation2={instrument.product2Symbol}
          chartData={item.weeklyChartData ?? charts.get(item.instrumentId) ?? NO_POINTS}
          initialPrice={item.price}
          instrument={instrument}
          isInitial={isInitial}
          percent={item.priceChangePercent24H}
        />
      </FixedTextSize>
    );
  };

  return (
    <Animated.FlatList
      {...tape}
      data={rows}
      decelerationRate="fast"
      getItemLayout={(_, index) => ({ index, length: CARD_PITCH, offset: CARD_PITCH * index })}
      horizontal
      initialNumToRender={4}
      windowSize={3}
      keyExtractor={(row) => String(row.instrumentId)}
      renderItem={card}
      // Scroll events are only used to render the next market cards in time, so a few per second are enough.
      scrollEventThrottle={100}
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
    />
  );
});

const styles = StyleSheet.create({ strip: { height: scaleHeight(70), flexGrow: 0 } });
