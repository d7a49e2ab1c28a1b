import { observer } from 'mobx-react-lite';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { PriceChange } from '@/components/list_items/price_change';
import { BaseText } from '@/components/text/base_text';
import { PriceText } from '@/components/text/price_text';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { COLORS, INK_ON_DARK, TEXT } from '@/config/theme';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { MarketRow } from '@/services/market_row';
import { OmsService } from '@/services/oms_service';
import { phrase } from '@/translations';

/**
 * Row of a market in the drawer. A press replaces the current trading screen with the trading screen of this market.
 */
export const MarketDrawerItem = observer(({ item }: { item: MarketRow }) => {
  const { replace } = useAppNavigation();
  const { instrumentId, price, priceChangePercent24H } = item;
  const instrument = OmsService.getInstrument(instrumentId);
  const [base] = OmsService.getInstrumentProducts(instrumentId);
  if (!instrument) return null;
  const open = () =>
    replace(SCREENS_CONFIG.MARKETS.ADVANCED_TRADING, { instrumentId, icon: base?.iconMobile });
  return (
    <TouchableOpacity accessibilityRole="button" onPress={open} style={styles.card}>
      <BaseText style={styles.pair}>
        {phrase(`${instrument.product1Symbol} · `)}
        <BaseText style={styles.quote}>{instrument.product2Symbol}</BaseText>
      </BaseText>
      <View style={styles.values}>
        <PriceText price={price} decimals={instrument.priceDecimals} style={styles.price} />
        <PriceChange isDark arrowSize={6} percent={priceChangePercent24H} />
      </View>
    </TouchableOpacity>
  );
});

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scaleWidth(8),
    minHeight: scaleHeight(62),
    marginBottom: scaleHeight(8),
    paddingHorizontal: scaleWidth(16),
    borderRadius: 12,
    backgroundColor: COLORS.RHINO,
  },
  pair: { ...TEXT.row, flexShrink: 1, color: COLORS.WHITE },
  quote: { ...TEXT.row, color: INK_ON_DARK.quiet },
  values: { alignItems: 'flex-end', gap: scaleHeight(2) },
  price: { ...TEXT.row, color: COLORS.WHITE },
});
