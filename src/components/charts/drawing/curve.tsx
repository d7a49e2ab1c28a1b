import { type PropsWithChildren, useId } from 'react';
import Svg, { LinearGradient, Path, Stop } from 'react-native-svg';
import { COLORS } from '@/config/theme';

type Props = PropsWithChildren<{
  width: number;
  height: number;
  /** Hexadecimal colour such as "#41a0e5". For a colour in any other format, the default colour is used. */
  color?: string;
  strokeWidth: number;
  line: string;
  /** SVG path of the fill under the line. Without it, there is no fill. */
  area?: string;
  /** Distance from the top of the chart at which the fill under the line has faded out. */
  fadeEnd: number;
}>;

const HEX_COLOR = /^#([\da-f]{3}|[\da-f]{6})$/i;

/** Draws a line over a fill that fades out downwards. */
export function Curve({ width, height, color = '', strokeWidth, line, area, fadeEnd, children }: Props) {
  // The id must be unique, because browsers search the whole document for a gradient's id.
  const id = useId();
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
