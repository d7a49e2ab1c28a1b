import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PriceChange } from '@/components/list_items/price_change';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { PriceText } from '@/components/text/price_text';
import { COLORS, INK_ON_DARK, TEXT } from '@/config/theme';
import type { InstrumentConfig } from '@/config/web_config';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { ConnectionNotice } from '@/shared/connection_notice';
import { useStores } from '@/stores/context';
import type { TextKey } from '@/translations';

/** Shows a market's current price, and the day's change, volume, high and low. */
export const TradingFigures = observer(({ instrument }: { instrument: InstrumentConfig }) => {
  const { instrumentId, priceDecimals, quantityDecimals } = instrument;
  const market = useStores().marketStore.getRow(instrumentId);
  const renderFigure = (label: TextKey, figure: ReactNode) => (
    <View accessible style={styles.line}>
      <BaseText textKey={label} style={styles.label} />
      {figure}
    </View>
  );
  const renderPrice = (value?: number) => (
    <PriceText price={value} decimals={priceDecimals} style={styles.value} />
  );
  return (
    <View style={styles.figures}>
      <View style={styles.price}>
        <PriceText
          price={market?.price}
          decimals={priceDecimals}
          style={[styles.main, priceDecimals > 5 && styles.long]}
        />
        <ConnectionNotice isDark>
          {market ? <PriceChange isDark arrowSize={8} percent={market.priceChangePercent24H} /> : null}
        </ConnectionNotice>
      </View>
      <View style={styles.day}>
        {renderFigure(
          'advanced_trading:header.vol',
          market ? (
            <NumberText decimalScale={quantityDecimals} style={styles.value}>
              {market.rolling24HrVolume}
            </NumberText>
          ) : (
            <BaseText textKey="common:none" style={styles.value} />
          ),
        )}
        {renderFigure('advanced_trading:header.high', renderPrice(market?.sessionHigh))}
        {renderFigure('advanced_trading:header.low', renderPrice(market?.sessionLow))}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  figures: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  price: { gap: scaleHeight(4) },
  main: { ...TEXT.heading, color: COLORS.WHITE },
  long: { fontSize: scaleFont(20) },
  day: { gap: scaleHeight(3) },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: scaleWidth(12) },
  label: { ...TEXT.caption, color: INK_ON_DARK.quiet },
  value: { ...TEXT.caption, color: COLORS.WHITE },
});
