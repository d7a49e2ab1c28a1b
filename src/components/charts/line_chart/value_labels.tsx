import { Text } from 'react-native-svg';
import { COLORS, FONTS } from '@/config/theme';
import { scaleFont, scaleWidth } from '@/platform/scale';
import { formatNumber } from '../../text/number_text_format';
import { LINE_PART } from './sparkline';

type Props = { min: number; max: number; height: number; decimals?: number };

/** Shows the lowest, middle and highest value of a line chart, or the only value of a constant series. */
export function ValueLabels({ min, max, height, decimals = 2 }: Props) {
  const parts = min === max ? [0] : [0, 0.5, 1];
  return parts.map((part) => (
    <Text
      key={part}
      x={scaleWidth(20)}
      y={height * (LINE_PART - part / 1.5)}
      fill={COLORS.WILD_BLUE_YONDER_B}
      fontFamily={FONTS.REGULAR}
      fontSize={scaleFont(11)}
    >
      {formatNumber(min + (max - min) * part, { decimalScale: decimals })}
    </Text>
  ));
}
