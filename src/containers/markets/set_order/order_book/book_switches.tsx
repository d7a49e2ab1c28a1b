/*
 * Renders two buttons that keep no state of their own: the step and the side come in as props, and
 * a choice goes back to the parent through callbacks. The step button leaves its list of choices
 * to the parent's chooseStep. The side button builds its list here and hands it to utilsStore,
 * whose entries call setBookSide. The new props then change the label or the colored swatch.
 */
import { Keyboard, StyleSheet, TouchableOpacity, View } from 'react-native';
import { withOpener } from '@/components/buttons/opener';
import { Icons } from '@/components/icons/icons';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { toFixed } from '@/services/trading/decimals';
import { useStores } from '@/stores/context';
import { i18n, phrase, type TextKey } from '@/translations';
import { BookSide } from './book_side';

type Props = {
  /**
   * 0 means that prices aren't grouped; the button then shows a text instead of a number.
   */
  step: number;
  chooseStep: () => void;
  bookSide: BookSide;
  setBookSide: (side: BookSide) => void;
};

/**
 * The chooser lists the sides in this order. The titles are translation keys, not finished texts.
 */
const SIDES: [title: TextKey, side: BookSide][] = [
  ['advanced_trading:all', BookSide.Both],
  ['advanced_trading:buy_orders', BookSide.Buys],
  ['advanced_trading:sell_orders', BookSide.Sells],
];

/** Buttons for choosing how the order book groups prices, and whether it shows buy orders, sell orders or both. */
export function BookSwitches({ step, chooseStep, bookSide, setBookSide }: Props) {
  // The chooser data is built on each press, so the active entry matches the side shown at that
  // moment.
  const { setChooserData } = useStores().utilsStore;
  const chooseSide = () => {
    Keyboard.dismiss();
    setChooserData({
      title: 'advanced_trading:order_book',
      data: SIDES.map(([title, side]) => ({
        title,
        active: side === bookSide,
        onPress: () => setBookSide(side),
      })),
    });
  };
  // Both buttons can render this one element, because React elements are immutable.
  const triangle = <Icons type="octicons" name="triangle-down" size={14} color={INK_ON_DARK.quiet} />;
  return (
    <View style={styles.switches}>
      <TouchableOpacity
        accessibilityLabel={i18n.t('advanced_trading:unit')}
        accessibilityRole="button"
        activeOpacity={0.7}
        onPress={withOpener(chooseStep)}
        style={[styles.switch, styles.wide]}
      >
        <BaseText
          numberOfLines={1}
          textKey={step ? phrase(toFixed(step)) : 'advanced_trading:no_grouping'}
          style={styles.text}
        />
        {triangle}
      </TouchableOpacity>
      <TouchableOpacity
        accessibilityLabel={i18n.t('advanced_trading:order_book')}
        accessibilityRole="button"
        activeOpacity={0.7}
        onPress={withOpener(chooseSide)}
        style={styles.switch}
      >
        <View style={styles.swatch}>
          {bookSide === BookSide.Buys ? null : <View style={[styles.cell, styles.sells]} />}
          {bookSide === BookSide.Sells ? null : <View style={[styles.cell, styles.buys]} />}
        </View>
        {triangle}
      </TouchableOpacity>
    </View>
  );
}

/**
 * The cells share the swatch through flex: before scaling, two cells get (18 - 2) / 2 = 8 each,
 * and a single one fills all 18.
 */
const styles = StyleSheet.create({
  switches: { flexDirection: 'row', gap: scaleWidth(6), marginTop: scaleHeight(8) },
  switch: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scaleWidth(6),
    minHeight: scaleHeight(44),
    paddingHorizontal: scaleWidth(8),
    borderRadius: scaleHeight(8),
    backgroundColor: COLORS.PORT_GORE_LIGHT,
  },
  wide: { flex: 1 },
  text: { ...TEXT.caption, flexShrink: 1, color: COLORS.WHITE },
  swatch: { width: scaleHeight(14), height: scaleHeight(18), gap: scaleHeight(2) },
  cell: { flex: 1, borderRadius: scaleHeight(3) },
  sells: { backgroundColor: COLORS.FROLY },
  buys: { backgroundColor: COLORS.KEPPEL },
});
