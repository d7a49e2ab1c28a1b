import { StyleSheet, View } from 'react-native';
import { COLORS, INK, INK_ON_DARK } from '@/config/theme';
import { scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import { Icons } from '../icons/icons';
import { NumberText } from '../text/number_text';

type Props = {
  percent: number;
  /** True to show the price change in grey, whether the price rises or falls. */
  isNeutral?: boolean;
  isDark?: boolean;
  arrowSize: number;
};

/** Returns the colour of a price chart's line, which depends on whether the price has risen. */
export const changeColor = (percent: number, isNeutral?: boolean) => {
  if (isNeutral) return COLORS.CADET_BLUE;
  return percent > 0 ? COLORS.TRADEWIND : COLORS.MANDY;
};

/**
 * Shows by how many percent a price changed within a day. The number has no sign, because an arrow shows the direction.
 * Screen readers announce the arrow.
 */
export function PriceChange({ percent, isNeutral, isDark, arrowSize }: Props) {
  const { quiet, rise, fall } = isDark ? INK_ON_DARK : INK;
  const direction = percent > 0 ? rise : fall;
  const color = isNeutral || !percent ? quiet : direction;
  return (
    <View style={styles.line}>
      {percent ? (
        <Icons
          accessibilityLabel={i18n.t(percent > 0 ? 'spoken:up' : 'spoken:down')}
          name="arrow_up"
          size={arrowSize}
          color={color}
          style={percent < 0 && styles.down}
        />
      ) : null}
      <NumberText suffix="%" style={{ color }}>
        {Math.abs(percent)}
      </NumberText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(4) },
  down: { transform: [{ rotate: '180deg' }] },
});
