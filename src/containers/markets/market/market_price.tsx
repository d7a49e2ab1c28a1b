import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { PriceChange } from '@/components/list_items/price_change';
import { PriceText } from '@/components/text/price_text';
import { TEXT } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import type { MarketRow } from '@/services/market_row';
import { getDecimalsFromIncrement } from '@/services/trading/decimals';

type Props = { market: MarketRow; priceIncrement: number };

/**
 * Current price and daily change of a market. This is a separate component, so that a price change doesn't re-render
 * the market's whole row in the list.
 */
export const MarketPrice = observer(({ market, priceIncrement }: Props) => {
  const decimals = getDecimalsFromIncrement(priceIncrement);
  return (
    <View style={styles.block}>
      <PriceText
        price={market.price}
        decimals={decimals}
        style={[styles.price, decimals > 5 && styles.long]}
      />
      <PriceChange percent={market.priceChangePercent24H} arrowSize={6} />
    </View>
  );
});

const styles = StyleSheet.create({
  block: { minWidth: scaleWidth(104), alignItems: 'flex-end', gap: scaleHeight(4) },
  price: TEXT.row,
  long: { fontSize: scaleFont(13) },
});
