import Svg, { Circle } from 'react-native-svg';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';

type Props = {
  /** How many parts are done. */
  progress: number;
  /** How many there are. */
  val?: number;
  /** For light backgrounds. */
  white?: boolean;
};

const RADIUS = 19;
const AROUND = 2 * Math.PI * RADIUS;
const RING = { cx: 23, cy: 23, r: RADIUS, strokeWidth: 8, fill: 'none', transform: 'rotate(-90 23 23)' };
const DARK_TRACK = '#292c51';

/** A ring that fills clockwise from the top. */
export const ProgressBar = ({ progress, val, white }: Props) => (
  <Svg aria-hidden width={scaleHeight(46)} height={scaleHeight(46)} viewBox="0 0 46 46">
    <Circle {...RING} stroke={white ? COLORS.CADET_BLUE_03 : DARK_TRACK} />
    <Circle
      {...RING}
      stroke={COLORS.PICTON_BLUE}
      strokeDasharray={[AROUND, AROUND]}
      strokeDashoffset={AROUND * (1 - progress / (val || 9))}
    />
  </Svg>
);
