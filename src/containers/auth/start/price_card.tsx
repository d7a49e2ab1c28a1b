/*
 * Draws two centred lines for one instrument: the price with its currency, and the asset's name
 * with the change over 24 hours. Names and price increment come from the instrument passed in,
 * while the live figures come from the market store, whose changes the observer wrapper follows.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { PriceChange } from '@/components/list_items/price_change';
import { BaseText } from '@/components/text/base_text';
import { PriceText } from '@/components/text/price_text';
import { COLORS, FONTS, INK_ON_DARK, TEXT } from '@/config/theme';
import type { InstrumentConfig } from '@/config/web_config';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { getDecimalsFromIncrement } from '@/services/trading/decimals';
import { useStores } from '@/stores/context';
import { i18n, phrase } from '@/translations';

/** Shows the current price of an asset. */
export const PriceCard = observer(({ instrument }: { instrument: InstrumentConfig }) => {
  const { instrumentId, product1Symbol, product2Symbol, priceIncrement } = instrument;
  // The row can be missing, hence the optional access to the price below and the omitted
  // percentage.
  const market = useStores().marketStore.getRow(instrumentId);
  // A price increment that is missing or 0 is replaced by 0.01 before the number of decimals is
  // derived from it.
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <PriceText
          price={market?.price}
          decimals={getDecimalsFromIncrement(priceIncrement || 0.01)}
          style={styles.price}
        />
        <BaseText style={styles.currency}>{product2Symbol}</BaseText>
      </View>
      <View style={styles.line}>
        <BaseText
          capitalize
          textKey={phrase(`${product1Symbol} ${i18n.t('wallet:price')}`)}
          style={styles.name}
        />
        {market ? <PriceChange percent={market.priceChangePercent24H} isDark arrowSize={8} /> : null}
      </View>
    </View>
  );
});

/**
 * Baseline alignment lets the larger and smaller texts of a line stand on one level.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: scaleHeight(6) },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: scaleWidth(6) },
  price: { ...TEXT.figure, color: COLORS.WHITE },
  currency: {
    ...TEXT.row,
    color: INK_ON_DARK.quiet,
  },
  name: { color: INK_ON_DARK.quiet, fontFamily: FONTS.MEDIUM },
});
