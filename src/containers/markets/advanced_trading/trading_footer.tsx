import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { FixedTextSize } from '@/components/text/text_size';
import { COLORS, FONTS, TEXT } from '@/config/theme';
import type { InstrumentConfig } from '@/config/web_config';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { calculateLvl2Buys, calculateLvl2Sells } from '@/services/trading/book';
import type { Level2Book } from '@/stores/level2_book';
import { BUTTON_HEIGHT } from './screen_layout';

type Props = {
  instrument: InstrumentConfig;
  /** The market's order book. Undefined until the market's data feed has started. */
  book?: Level2Book;
  onPressBuy: () => void;
  onPressSell: () => void;
};

/** The buttons for buying and selling, each with the best price in the order book. */
export const TradingFooter = observer(function TradingFooter(props: Props) {
  const { instrument, book, onPressBuy, onPressSell } = props;
  const { priceDecimals } = instrument;
  const rows = book?.lvl2Data ?? [];
  const renderPrice = (best?: { Price: number }): ReactNode =>
    book?.isLive ? (
      <FixedTextSize value>
        {best ? (
          <NumberText decimalScale={priceDecimals} style={[styles.price, priceDecimals > 5 && styles.long]}>
            {best.Price}
          </NumberText>
        ) : (
          <BaseText textKey="common:none" style={styles.price} />
        )}
      </FixedTextSize>
    ) : null;
  return (
    <View style={styles.buttons}>
      <BaseButton
        gradient
        gradientColors={[COLORS.DOWNY, COLORS.KEPPEL]}
        gradientStyle={styles.button}
        onPress={onPressBuy}
        style={[styles.button, styles.half]}
      >
        {renderPrice(calculateLvl2Sells(rows)[0])}
        <BaseText textKey="advanced_trading:footer.buy" style={styles.name} />
      </BaseButton>
      <BaseButton
        gradient
        gradientColors={[COLORS.FROLY, COLORS.MANDY]}
        gradientStyle={styles.button}
        onPress={onPressSell}
        style={[styles.button, styles.half]}
      >
        <BaseText textKey="advanced_trading:footer.sell" style={styles.name} />
        {renderPrice(calculateLvl2Buys(rows)[0])}
      </BaseButton>
    </View>
  );
});

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: scaleWidth(10), width: '100%', paddingHorizontal: scaleWidth(16) },
  half: { flex: 1 },
  button: {
    flexDirection: 'row',
    gap: scaleWidth(6),
    height: BUTTON_HEIGHT,
    borderRadius: scaleHeight(10),
  },
  price: TEXT.row,
  long: { fontSize: scaleFont(14) },
  name: { ...TEXT.row, fontFamily: FONTS.SEMI },
});
