import Svg, { Path } from 'react-native-svg';
import { COLORS } from '@/config/theme';

type Props = {
  /** Length of a horizontal line. It is 0 for a vertical line, whose length is `y`. */
  x: number;
  y: number;
  color?: string;
};

/** Draws a dashed horizontal or vertical line. */
export const Line = ({ x, y, color = COLORS.WHITE }: Props) => (
  <Svg aria-hidden pointerEvents="none" width={x || 2} height={y || 2}>
    <Path d={x ? `M0 1H${x}` : `M1 0V${y}`} stroke={color} strokeWidth={2} strokeDasharray={[4, 6]} />
  </Svg>
);
