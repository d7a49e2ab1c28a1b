import Svg, { Circle } from 'react-native-svg';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';

type Props = {
  /** Number of completed steps. */
  progress: number;
  /** Number of all steps. Default: 9. */
  val?: number;
  /** True on light backgrounds. */
  white?: boolean;
};

const RADIUS = 19;
const CIRCUMFERENCE = 2 * Math.PI * RADIUS;
const RING = { cx: 23, cy: 23, r: RADIUS, strokeWidth: 8, fill: 'none', transform: 'rotate(-90 23 23)' };
const DARK_TRACK = '#292c51';

/** Progress ring that fills clockwise from the top. */
export const ProgressBar = ({ progress, val, white }: Props) => (
  <Svg aria-hidden width={scaleHeight(46)} height={scaleHeight(46)} viewBox="0 0 46 46">
    <Circle {...RING} stroke={white ? COLORS.CADET_BLUE_03 : DARK_TRACK} />
    <Circle
      {...RING}
      stroke={COLORS.PICTON_BLUE}
      strokeDasharray={[CIRCUMFERENCE, CIRCUMFERENCE]}
      strokeDashoffset={CIRCUMFERENCE * (1 - progress / (val || 9))}
    />
  </Svg>
);
