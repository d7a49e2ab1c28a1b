import { memo, useMemo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Curve } from '../drawing/curve';
import { drawSparkline, LINE_PART } from './sparkline';
import { ValueLabels } from './value_labels';

type Props = {
  /** Values from left to right. */
  data: readonly (number | null | undefined)[];
  /** Style with a numeric width and height, which determine the chart's size. */
  style: StyleProp<ViewStyle>;
  color?: string;
  strokeWidth?: number;
  minValue?: number;
  maxValue?: number;
  customMargin?: number;
  decimalsValue?: number;
  withVerticalLabels?: boolean;
  withGradient?: boolean;
};

const size = (length: unknown) => (typeof length === 'number' ? length : 0);

/**
 * Draws a series as a line. Lists show hundreds of these charts, so each draws only plain paths and renders only when
 * its props change.
 */
export const LineChart = memo(function LineChart({
  data,
  style,
  color,
  strokeWidth,
  minValue,
  maxValue,
  customMargin,
  decimalsValue,
  withVerticalLabels = true,
  withGradient = true,
}: Props) {
  const box = StyleSheet.flatten(style);
  const width = size(box?.width);
  const height = size(box?.height);
  const stroke = strokeWidth || 2;
  // Moves the line down by at least half of its stroke width, so that the chart's upper edge doesn't cut the line off.
  const shift = Math.max((customMargin ?? 0) * LINE_PART, stroke / 2);
  const drawing = useMemo(
    () => drawSparkline(data, { width, height, shift, minValue, maxValue }),
    [data, width, height, shift, minValue, maxValue],
  );
  if (!drawing) return null;
  return (
    <View style={style}>
      <Curve
        width={width}
        height={height}
        color={color}
        strokeWidth={stroke}
        line={drawing.line}
        area={withGradient ? drawing.area : undefined}
        fadeEnd={height * 0.7}
      >
        {withVerticalLabels && (
          <ValueLabels min={drawing.min} max={drawing.max} height={height} decimals={decimalsValue} />
        )}
      </Curve>
    </View>
  );
});
