/*
 * Turns a quote into labelled lines of text. The CAD amounts are derived from the quote first,
 * then each line is built as a tuple, and a single loop renders the tuples in order. The component
 * keeps no state, so a new quote simply produces new rows.
 */
import { StyleSheet, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { formatQuoted, getCadAmounts, type Quote } from '@/services/trading/quote';
import { i18n, type TextKey } from '@/translations';

/** Shows the amounts, the fee and the price of a conversion. */
export function QuoteRows({ quote }: { quote: Quote }) {
  const { exchanged, fee, total } = getCadAmounts(quote);
  // The title is also the React key of its row, so no two rows may share one. The optional third
  // item selects the bold black style, here for the rate and the total.
  const rows: [title: TextKey, value: string, isStrong?: boolean][] = [
    ['convert:amount', `${formatQuoted(quote.amount)} USD`],
    ['convert:exchanged', `${formatQuoted(exchanged)} CAD`],
    ['convert:fees', `${formatQuoted(fee)} CAD`],
    ['convert:rate', i18n.t('convert:price', { price: formatQuoted(quote.price) }), true],
    ['convert:total', `${formatQuoted(total)} CAD`, true],
  ];
  return (
    <View style={styles.rows}>
      {rows.map(([title, value, isStrong]) => (
        <View key={title} accessible style={styles.row}>
          <BaseText capitalize textKey={title} style={styles.title} />
          <BaseText style={[styles.value, isStrong && styles.strong]}>{value}</BaseText>
        </View>
      ))}
    </View>
  );
}

/**
 * Title and value can both shrink, so long translations or amounts wrap inside the row instead of
 * running off the screen.
 */
const styles = StyleSheet.create({
  rows: { gap: scaleHeight(10) },
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', gap: scaleWidth(12) },
  title: { ...TEXT.caption, fontFamily: FONTS.MEDIUM, flexShrink: 1, color: INK.quiet },
  value: { ...TEXT.row, flexShrink: 1, textAlign: 'right', color: INK.quiet },
  strong: { fontFamily: FONTS.SEMI, color: COLORS.BLACK },
});
