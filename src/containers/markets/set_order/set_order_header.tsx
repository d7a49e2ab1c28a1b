import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { images } from '@/assets/images';
import { Dotted } from '@/components/list_items/base_row/dotted';
import { PriceChange } from '@/components/list_items/price_change';
import { BaseText } from '@/components/text/base_text';
import { PriceText } from '@/components/text/price_text';
import { COLORS, HIT_SLOP, INK_ON_DARK, TEXT } from '@/config/theme';
import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { getSpendable } from '@/services/trading/positions';
import { ConnectionNotice } from '@/shared/connection_notice';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { amountText } from '@/utils/amount_text';
import { MarketHeader } from '../market_header';

/** Header of the order page. Shows the market, its price and the available balances. */
export const SetOrderHeader = observer(function SetOrderHeader({
  instrument,
  isChartShown,
  toggleChart,
}: {
  instrument: InstrumentConfig;
  isChartShown: boolean;
  toggleChart: () => void;
}) {
  const { marketStore, userStore } = useStores();
  const { product1Id, product2Id, product1Symbol, product2Symbol, priceDecimals } = instrument;
  const row = marketStore.getRow(instrument.instrumentId);
  const product = OmsService.getProduct(product1Id);

  const available = (symbol: string, productId: number, config?: ProductConfig) => (
    <View accessible style={styles.balance}>
      <BaseText style={styles.quiet}>{i18n.t('advanced_trading:available', { symbol })}</BaseText>
      <BaseText style={styles.amount}>
        {amountText(getSpendable(userStore.accountPositions, productId), config, { isBare: true })}
      </BaseText>
    </View>
  );
  const figures = (
    <View style={styles.figures}>
      <View style={styles.market}>
        <PriceText price={row?.price} decimals={priceDecimals} style={styles.price} />
        <ConnectionNotice isDark>
          {row ? <PriceChange isDark arrowSize={8} percent={row.priceChangePercent24H} /> : null}
        </ConnectionNotice>
      </View>
      <View style={styles.balances}>
        {available(product1Symbol, product1Id, product)}
        {available(product2Symbol, product2Id, OmsService.getProduct(product2Id))}
      </View>
    </View>
  );
  return (
    <MarketHeader icon={product?.iconMobile} figures={figures}>
      <Dotted left={product1Symbol} right={product2Symbol} style={styles.pair} />
      <View style={styles.fill} />
      <TouchableOpacity
        accessibilityLabel={i18n.t('trading_view:chart')}
        accessibilityRole="button"
        aria-expanded={isChartShown}
        hitSlop={HIT_SLOP.REGULAR}
        onPress={toggleChart}
        style={[styles.candles, isChartShown && styles.lit]}
      >
        <Image source={images.greenCandle} resizeMode="contain" style={styles.candle} />
        <Image source={images.redCandle} resizeMode="contain" style={styles.candle} />
      </TouchableOpacity>
    </MarketHeader>
  );
});

const styles = StyleSheet.create({
  figures: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  pair: { ...TEXT.row, color: COLORS.WHITE },
  fill: { flex: 1 },
  market: { flexGrow: 1 },
  balances: { flexShrink: 1 },
  candles: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleWidth(3),
    width: scaleHeight(34),
    height: scaleHeight(34),
    borderRadius: scaleHeight(6),
    backgroundColor: COLORS.RHINO_LIGHT_05,
  },
  lit: { backgroundColor: COLORS.PICTON_BLUE_03 },
  candle: { width: scaleWidth(7), height: scaleHeight(20) },
  price: { ...TEXT.title, fontVariant: ['tabular-nums'], color: COLORS.WHITE },
  quiet: { ...TEXT.caption, color: INK_ON_DARK.quiet },
  balance: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: scaleWidth(8) },
  amount: { ...TEXT.caption, fontVariant: ['tabular-nums'], color: COLORS.WHITE },
});
