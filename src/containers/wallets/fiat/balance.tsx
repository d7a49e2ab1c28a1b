/*
 * Shows a currency's icon and available balance under a quiet label, grouped so that a screen
 * reader takes them as one element. The balance arrives as finished text and nothing is calculated
 * here. Only `undefined` leads to the dash: a balance of "0" still goes to `NumberText`, with a
 * space and the symbol after it.
 */
import { StyleSheet, View } from 'react-native';
import { Logo } from '@/components/list_items/base_row/logo';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { FONTS, INK, TEXT } from '@/config/theme';
import type { ProductConfig } from '@/config/web_config';
import { scaleHeight, scaleWidth } from '@/platform/scale';

type Props = {
  /**
   * Just these two fields are read, so a caller can pass a small object instead of a whole product
   * configuration.
   */
  product: Pick<ProductConfig, 'symbol' | 'iconMobile'>;
  /** A dash while it isn't known. */
  available?: string;
  /** Zeros fill up the cents. */
  hasCents?: boolean;
};

/** What there is of a currency. */
export const Balance = ({ product: { symbol, iconMobile }, available, hasCents = false }: Props) => (
  <View accessible style={styles.balance}>
    <BaseText capitalize textKey="simple_trading:your_balance" style={styles.label} />
    <View style={styles.available}>
      <Logo uri={iconMobile} size={20} />
      {available === undefined ? (
        <BaseText textKey="common:none" style={TEXT.row} />
      ) : (
        <NumberText fixedDecimalScale={hasCents} suffix={` ${symbol}`} style={styles.figure}>
          {available}
        </NumberText>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  balance: { alignItems: 'center', gap: scaleHeight(8) },
  label: { ...TEXT.caption, fontFamily: FONTS.MEDIUM, color: INK.quiet },
  available: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  figure: { ...TEXT.row, fontFamily: FONTS.SEMI },
});
