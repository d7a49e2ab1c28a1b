import { type PropsWithChildren, useId } from 'react';
import Svg, { LinearGradient, Path, Stop } from 'react-native-svg';
import { COLORS } from '@/config/theme';

type Props = PropsWithChildren<{
  width: number;
  height: number;
  /** "#" and three or six hexadecimal digits. */
  color?: string;
  strokeWidth: number;
  line: string;
  /** Left blank when absent. */
  area?: string;
  /** Where the fill under the line has faded out, from the top. */
  fadeEnd: number;
}>;

const HEX_COLOR = /^#([\da-f]{3}|[\da-f]{6})$/i;

/** A line over a fill that fades downwards. */
export function Curve({ width, height, color = '', strokeWidth, line, area, fadeEnd, children }: Props) {
  const id = useId(); // a browser looks the gradient up in the whole page
  const shade = HEX_COLOR.test(color) ? color : COLORS.PICTON_BLUE;
  return (
    <Svg aria-hidden width={width} height={height} pointerEvents="none">
      {area && (
        <>
          <LinearGradient id={id} gradientUnits="userSpaceOnUse" x1={0} y1={0} x2={0} y2={fadeEnd}>
            <Stop offset={0} stopColor={shade} stopOpacity={0.2} />
            <Stop offset={1} stopColor={shade} stopOpacity={0} />
          </LinearGradient>
          <Path d={area} fill={`url(#${id})`} />
        </>
      )}
      <Path d={line} fill="none" stroke={shade} strokeWidth={strokeWidth} strokeLinejoin="round" />
      {children}
    </Svg>
  );
}
