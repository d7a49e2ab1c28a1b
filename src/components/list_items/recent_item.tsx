/*
 * Draws one public trade as a row of price, quantity and time. The taker's side sets the arrow's
 * direction, its spoken label and the colour of the price, while the increments set how many
 * decimals the numbers get. The row is a single element for screen readers, so its parts are read
 * together.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { DATE_FORMATS } from '@/config/date_formats';
import { COLORS, FONTS, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { getDecimalsFromIncrement } from '@/services/trading/decimals';
import { i18n } from '@/translations';
import { Icons } from '../icons/icons';
import { BaseText } from '../text/base_text';
import { NumberText } from '../text/number_text';
import { timeText } from './base_row/time_text';

type Props = {
  Price: number;
  Quantity: number;
  TradeTime: number;
  /** Side of the taker. 0 means that the taker bought. */
  Side?: number;
  /**
   * Passed in with the trade rather than looked up here, so the row needs no access to the
   * instrument.
   */
  priceIncrement: number;
  quantityIncrement: number;
};

/** Row of a public trade. Its columns have the same widths as the column titles above the list. */
export const RecentItem = memo(function RecentItem(props: Props) {
  const { Price, Quantity, TradeTime, Side, priceIncrement, quantityIncrement } = props;
  // Any Side other than 0 or undefined counts as sold: the arrow is turned by 180 degrees and
  // takes the fall colour. A trade without a side therefore looks like a purchase. The quantity,
  // unlike the price, switches off the fixed decimal scale.
  return (
    <View accessible style={styles.row}>
      <View style={styles.price}>
        <Icons
          accessibilityLabel={i18n.t(Side ? 'spoken:sold' : 'spoken:bought')}
          name="arrow_up"
          size={6}
          style={Side ? [styles.sold, styles.down] : styles.bought}
        />
        <NumberText
          decimalScale={getDecimalsFromIncrement(priceIncrement)}
          style={[styles.text, Side ? styles.sold : styles.bought]}
        >
          {Price}
        </NumberText>
      </View>
      <View style={styles.quantity}>
        <NumberText
          decimalScale={getDecimalsFromIncrement(quantityIncrement)}
          fixedDecimalScale={false}
          style={styles.text}
        >
          {Quantity}
        </NumberText>
      </View>
      <View style={styles.time}>
        <View style={styles.space} />
        <BaseText style={[styles.text, styles.whole]}>
          {timeText(TradeTime, DATE_FORMATS.ORDER_TIME)}
        </BaseText>
      </View>
    </View>
  );
});

/**
 * Price and quantity start at 29% and 22% of the row, which leaves 49% for the time column. These
 * are minimum widths, so a long number widens its column and the time column shrinks. The empty
 * view in front of the time gives way first, because the time text itself may not shrink. That
 * view also keeps the time at the right edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: scaleHeight(40),
    borderRadius: scaleHeight(12),
    backgroundColor: COLORS.PORT_GORE_LIGHT,
  },
  // A long price or quantity can extend into the free space beside the time column.
  price: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(4),
    minWidth: '29%',
    paddingLeft: scaleWidth(10),
    paddingRight: scaleWidth(4),
  },
  quantity: { minWidth: '22%', paddingRight: scaleWidth(4) },
  time: { flex: 1, flexDirection: 'row', paddingRight: scaleWidth(8) },
  space: { flex: 1 },
  whole: { flexShrink: 0 },
  text: {
    ...TEXT.detail,
    fontFamily: FONTS.MEDIUM,
    color: INK_ON_DARK.quiet,
  },
  bought: { color: INK_ON_DARK.rise },
  sold: { color: INK_ON_DARK.fall },
  down: { transform: [{ rotate: '180deg' }] },
});
