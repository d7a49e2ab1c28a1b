import Svg, { Path } from 'react-native-svg';
import { COLORS } from '@/config/theme';

type Props = {
  /** Where it ends; it starts at the corner of whatever holds it. */
  x: number;
  y: number;
  color?: string;
};

/** A dashed line, straight across or straight down. */
export const Line = ({ x, y, color = COLORS.WHITE }: Props) => (
  <Svg aria-hidden pointerEvents="none" width={x || 2} height={y || 2}>
    <Path d={x ? `M0 1H${x}` : `M1 0V${y}`} stroke={color} strokeWidth={2} strokeDasharray={[4, 6]} />
  </Svg>
);
