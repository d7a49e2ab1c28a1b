import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scaleWidth } from '@/platform/scale';
import { Curve } from '../drawing/curve';
import { EMPTY_GRAPH, type Graph } from './graph';
import { RangeButtons } from './range_buttons';
import type { Cursor } from './use_cursor';

type Props = PropsWithChildren<{
  /**
   * One graph for each time range, in the order of `labels`. If a graph is empty, the user can't select its time range.
   */
  graphs: readonly Graph[];
  labels: readonly string[];
  selected: number;
  onSelect: (index: number) => void;
  cursor: Cursor;
  width: number;
  height: number;
  color: string;
  strokeWidth: number;
  fadeEnd: number;
  /** Distance between the chart and the buttons for selecting a time range. */
  gap: number;
  isDark?: boolean;
}>;

/**
 * Shows the chart line of the selected time range, and a button for each time range. `children` are shown on top of the
 * chart line.
 */
export function RangeChart({
  graphs,
  labels,
  selected,
  onSelect,
  cursor,
  width,
  height,
  gap,
  isDark,
  children,
  ...look
}: Props) {
  const { track, line, area } = graphs[selected] ?? EMPTY_GRAPH;
  const isEmpty = (index: number) => !graphs[index]?.track.length;
  const opacity = useSharedValue(1);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  const select = (index: number) => {
    opacity.set(0);
    opacity.set(withTiming(1));
    onSelect(index);
  };

  return (
    <View>
      <GestureDetector gesture={cursor.gesture} touchAction="pan-y">
        <View style={{ width, height, marginBottom: gap }}>
          {track.length > 0 && (
            <>
              <Animated.View style={fade}>
                <Curve width={width} height={height} line={line} area={area} {...look} />
              </Animated.View>
              {children}
            </>
          )}
        </View>
      </GestureDetector>
      <RangeButtons
        labels={labels}
        width={width - scaleWidth(60)}
        selected={selected}
        isDisabled={isEmpty}
        onSelect={select}
        isDark={isDark}
      />
    </View>
  );
}
