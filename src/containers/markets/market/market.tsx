import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { matchesSearch } from '@/components/list_items/base_row/search_match';
import { FixedTextSize } from '@/components/text/text_size';
import { scaleHeight } from '@/platform/scale';
import type { MarketRow } from '@/services/market_row';
import { OmsService } from '@/services/oms_service';
import { MarketCard } from './market_card';

type Props = {
  marketMobile: MarketRow;
  /** Instrument ids of the user's favourite markets. Null until the user's data has loaded. */
  favorites: readonly number[] | null;
  /** Search text. Empty if the user isn't searching. */
  query: string;
  /** Position of the row in the market list, starting at 0. */
  index: number;
  setInstrumentAsFavorite: (market: MarketRow) => void;
};

/** Row of the market list. Renders nothing if the market is hidden or doesn't match the search text. */
export const Market = memo(function Market({ marketMobile, favorites, query, index, ...rest }: Props) {
  const { instrumentId } = marketMobile;
  const [instrument, base, quote] = useMemo(
    () => [OmsService.getInstrument(instrumentId), ...OmsService.getInstrumentProducts(instrumentId)],
    [instrumentId],
  );
  if (!instrument || !base || !quote || instrument.visible === false) return null;
  if (!matchesSearch(query, [base.symbol, quote.symbol, base.fullName, quote.fullName])) return null;

  const favoriteCount = favorites?.length ?? 0;
  return (
    <View style={!query && index === favoriteCount && styles.apart}>
      <FixedTextSize value>
        <MarketCard
          marketMobile={marketMobile}
          instrument={instrument}
          base={base}
          hasFavorites={favoriteCount > 0}
          {...rest}
        />
      </FixedTextSize>
    </View>
  );
});

const styles = StyleSheet.create({ apart: { marginTop: scaleHeight(15) } });
