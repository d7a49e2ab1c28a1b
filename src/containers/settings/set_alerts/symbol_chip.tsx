/*
 * Shows the logo and symbol of an asset or currency, either as a plain label or as a button that
 * opens a choice. The presence of `onPress` alone decides between the two: it controls the role,
 * the disabled state, the background and the arrow.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { Icons } from '@/components/icons/icons';
import { Logo } from '@/components/list_items/base_row/logo';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { i18n } from '@/translations';

type Props = {
  /**
   * Also the key for looking up the product's icon. If no product is found, the logo gets no
   * address, but the symbol is still shown.
   */
  symbol: string;
  /** Opens a list in which the user chooses a different symbol. If undefined, the chip can't be pressed. */
  onPress?: () => void;
};

/**
 * Without a handler the chip has no button role. The form relies on this difference in its tests:
 * two chips there carry the label "Asset: BTC", but only one is found as a button.
 */
export const SymbolChip = ({ symbol, onPress }: Props) => (
  <TouchableOpacity
    accessibilityLabel={i18n.t('spoken:asset', { symbol })}
    accessibilityRole={onPress && 'button'}
    activeOpacity={0.7}
    disabled={!onPress}
    onPress={onPress}
    style={[styles.chip, onPress && styles.choice]}
  >
    <Logo uri={OmsService.getProduct(symbol)?.iconMobile} size={22} />
    <BaseText style={styles.symbol}>{symbol}</BaseText>
    {onPress ? <Icons type="material" name="keyboard-arrow-down" size={20} color={COLORS.HAITI} /> : null}
  </TouchableOpacity>
);

/**
 * The minimum height belongs to the base style, so both variants are equally tall in a row.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(6),
    minHeight: 44,
  },
  choice: {
    paddingHorizontal: scaleWidth(12),
    borderRadius: scaleHeight(12),
    backgroundColor: COLORS.CATSKILL_WHITE_LIGHT,
  },
  symbol: { ...TEXT.label, fontFamily: FONTS.SEMI },
});
