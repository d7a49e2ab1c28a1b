import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/icons/icons';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import { amountText, CAD } from '@/utils/amount_text';
import type { BigNumber } from '@/utils/decimal';

type Props = { isLoss: boolean; percent: BigNumber.Value; amount: BigNumber.Value };

/** Profit or loss in percent and in Canadian dollars. */
export function Gain({ isLoss, percent, amount }: Props) {
  const color = isLoss ? INK.fall : INK.rise;
  const gainText = `(${amountText(amount, CAD, { prefix: '$', isBare: true })})`;
  return (
    <View accessible style={[styles.badge, isLoss && styles.loss]}>
      <Icons
        accessibilityLabel={i18n.t(isLoss ? 'spoken:down' : 'spoken:up')}
        name="arrow_up"
        size={8}
        color={color}
        style={isLoss && styles.down}
      />
      <NumberText fixedDecimalScale={false} suffix="%" style={[styles.text, { color }]}>
        {percent}
      </NumberText>
      <BaseText style={[styles.text, { color }]}>{gainText}</BaseText>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(4),
    paddingHorizontal: scaleWidth(10),
    paddingVertical: scaleHeight(6),
    borderRadius: scaleHeight(8),
    backgroundColor: COLORS.KEPPEL_01,
  },
  loss: { backgroundColor: COLORS.MANDY_01 },
  down: { transform: [{ rotate: '180deg' }] },
  text: { ...TEXT.caption, fontFamily: FONTS.MEDIUM },
});
