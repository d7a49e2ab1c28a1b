/*
 * Lays out the top row of a card: the logo, a column with the name and yield, then whatever the
 * caller nests. Name and icon are looked up from the product's id. `Subscription` and
 * `InactivePlan` pass `apy` and get the pill, while `Stake` passes its own text as `below`
 * instead.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Decimal } from '@/api/records/staking';
import { Logo } from '@/components/list_items/base_row/logo';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';

type Props = { productId: number; apy?: Decimal; below?: ReactNode; children?: ReactNode };

/** Top of a staking card. Shows the product and its annual yield, with `children` on the right. */
export function PlanHead({ productId, apy, below, children }: Props) {
  // The empty object keeps the destructuring from throwing if the product is unknown.
  const { fullName, iconMobile } = OmsService.getProduct(productId) ?? {};
  return (
    <View style={styles.head}>
      <Logo uri={iconMobile} size={36} />
      <View style={styles.texts}>
        <BaseText numberOfLines={2} style={styles.name}>
          {fullName}
        </BaseText>
        {below}
        {apy ? (
          <View style={styles.pill}>
            <NumberText thousandSeparator={false} suffix="%" style={styles.apy}>
              {apy}
            </NumberText>
          </View>
        ) : null}
      </View>
      {children}
    </View>
  );
}

/**
 * `flex: 1` gives the texts the width left by the logo and `children`, so a long name wraps
 * instead of pushing the button out. `flex-start` keeps the pill as narrow as its number.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(12) },
  texts: { flex: 1, alignItems: 'flex-start', gap: scaleHeight(4) },
  name: { ...TEXT.row, fontFamily: FONTS.SEMI },
  pill: {
    paddingHorizontal: scaleWidth(8),
    paddingVertical: scaleHeight(3),
    borderRadius: scaleHeight(8),
    backgroundColor: COLORS.KEPPEL_01,
  },
  apy: { ...TEXT.caption, fontFamily: FONTS.SEMI, color: INK.rise },
});
