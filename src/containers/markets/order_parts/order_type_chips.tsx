import { ScrollView, StyleSheet, TouchableOpacity } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { ORDERS } from '@/services/trading/order_options';
import type { OrderType } from '@/services/trading/order_vocabulary';

type Props = { chosen: OrderType; choose: (type: OrderType) => void };

const TOUCH_HEIGHT = { top: 5, bottom: 5 };

/** Row of buttons for choosing the order type. Scrolls horizontally. */
export const OrderTypeChips = ({ chosen, choose }: Props) => (
  <ScrollView
    horizontal
    accessibilityRole="radiogroup"
    keyboardShouldPersistTaps="handled"
    showsHorizontalScrollIndicator={false}
    style={styles.row}
    contentContainerStyle={styles.chips}
  >
    {ORDERS.map(({ title, type }) => {
      const isChosen = type === chosen;
      return (
        <TouchableOpacity
          key={type}
          accessibilityRole="radio"
          aria-checked={isChosen}
          activeOpacity={0.7}
          hitSlop={TOUCH_HEIGHT}
          onPress={() => choose(type)}
          style={[styles.chip, isChosen && styles.chosen]}
        >
          <BaseText textKey={title} style={[styles.text, isChosen && styles.chosenText]} />
        </TouchableOpacity>
      );
    })}
  </ScrollView>
);

const styles = StyleSheet.create({
  row: { flexGrow: 0, marginHorizontal: -scaleWidth(20) },
  chips: { gap: scaleWidth(8), paddingHorizontal: scaleWidth(20) },
  chip: {
    justifyContent: 'center',
    height: scaleHeight(34),
    paddingHorizontal: scaleWidth(14),
    borderRadius: scaleHeight(17),
    backgroundColor: COLORS.CATSKILL,
  },
  chosen: { backgroundColor: COLORS.RHINO },
  text: { ...TEXT.label, color: INK.quiet },
  chosenText: { color: COLORS.WHITE },
});
