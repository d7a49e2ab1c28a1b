/*
 * Draws the title of a page, an optional pill with an icon and an amount beside it, and a close
 * button that goes back in the navigation. The pill depends on whether the `amount` object exists
 * and not on its value, so an amount of 0 is still shown. Its product may be absent, in which case
 * the icon and the number get `undefined` in its place.
 */
import { StyleSheet, View } from 'react-native';
import { Logo } from '@/components/list_items/base_row/logo';
import { CloseButton } from '@/components/overlays/close_button';
import { AmountText } from '@/components/text/amount_text';
import { BaseText } from '@/components/text/base_text';
import { COLORS, SIZES, TEXT } from '@/config/theme';
import type { ProductConfig } from '@/config/web_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { TextKey } from '@/translations';

type Props = {
  title: TextKey;
  /** Amount of the deposit or withdrawal, once the user has entered it. */
  amount?: { value: number; product?: Pick<ProductConfig, 'symbol' | 'decimalPlaces' | 'iconMobile'> };
};

/** Header of the pages for deposits and withdrawals in dollars. */
export function FiatHeader({ title, amount }: Props) {
  const { goBack } = useAppNavigation();
  return (
    <View style={styles.header}>
      <View style={styles.texts}>
        <BaseText accessibilityRole="header" textKey={title} style={TEXT.title} />
        {amount ? (
          <View style={styles.amount}>
            <Logo uri={amount.product?.iconMobile} size={20} />
            <AmountText of={amount.product} style={TEXT.row}>
              {amount.value}
            </AmountText>
          </View>
        ) : null}
      </View>
      <CloseButton onPress={goBack} />
    </View>
  );
}

/**
 * `texts` takes the width that the close button leaves, and wraps. A pill that doesn't fit beside
 * a long title therefore moves to a second row, and because the header has a minimum height
 * instead of a fixed one, it grows with that row.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(12),
    minHeight: scaleHeight(44),
    marginTop: SIZES.HEADER_TOP,
    paddingHorizontal: scaleWidth(20),
  },
  texts: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: scaleWidth(12),
    rowGap: scaleHeight(6),
  },
  amount: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(6),
    paddingVertical: scaleHeight(5),
    paddingHorizontal: scaleWidth(8),
    borderRadius: scaleHeight(8),
    backgroundColor: COLORS.CATSKILL,
  },
});
