import { StyleSheet, View } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleWidth } from '@/platform/scale';
import { Icons } from '../../icons/icons';
import { NumberText } from '../../text/number_text';

type Props = {
  percent: number;
  /** Grey, whichever way the price goes. */
  isNeutral?: boolean;
  arrowSize: number;
};

export const changeColor = (percent: number, isNeutral?: boolean) => {
  if (isNeutral) return COLORS.CADET_BLUE;
  return percent > 0 ? COLORS.TRADEWIND : COLORS.MANDY;
};

/** How far a price went in a day: an arrow and the colour tell the direction, the number has no sign. */
export function PriceChange({ percent, isNeutral, arrowSize }: Props) {
  const color = changeColor(percent, isNeutral || !percent);
  return (
    <View style={styles.line}>
      {percent ? (
        <Icons name="arrow_up" size={arrowSize} color={color} style={percent < 0 && styles.down} />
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
