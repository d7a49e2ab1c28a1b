/*
 * Turns a horizontal pan over the chart into two crossing lines with labels for the time, the
 * price and the candle's values. The gesture writes the position and the visibility into three
 * shared values. Derived values turn the position into a reading, a price and a colour, while
 * animated styles move the lines and labels. `Value` takes one of the four numbers from the same
 * reading, so all labels describe the same candle.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
} from 'react-native-reanimated';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { COLORS, FONTS, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import type { Area, CandleData, Domain } from './chart_scale';
import { priceText, readingAt, readingsOf } from './crosshair_texts';
import { Line } from './line';

type Props = {
  candles: readonly CandleData[];
  domain: Domain;
  /** Size of the price area, without the volumes. */
  area: Area;
  /** Height of the chart, including the volumes. */
  maxVal: number;
  /**
   * Must be the pattern that `TimeAxis` gets, so that both show times in the same way.
   */
  format: string;
  decimals: number;
};

/**
 * Shows two lines that cross at the finger's position, with the time, the price and the values of the candle at this
 * position. The lines move on the UI thread, without re-rendering the chart.
 */
export function Crosshair({ candles, domain, area, maxVal, format, decimals }: Props) {
  const { width } = area;
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const isActive = useSharedValue(false);
  // Prepares the readings in advance, so that a moving finger only has to look one up. New candles
  // or a new format rebuild them.
  const readings = useMemo(() => readingsOf(candles, format), [candles, format]);

  // The pan starts after more than 4 points of horizontal movement, so a plain tap shows no
  // crosshair.
  const gesture = Gesture.Pan()
    .activeOffsetX([-4, 4])
    .failOffsetY([-12, 12]) // Vertical movements scroll the page instead of moving the crosshair.
    .onStart((event) => {
      // The position is set before `isActive`, so that the crosshair doesn't appear at the place
      // of the previous gesture.
      x.set(event.x);
      y.set(event.y);
      isActive.set(true);
    })
    .onUpdate((event) => {
      x.set(event.x);
      y.set(event.y);
    })
    .onFinalize(() => isActive.set(false));

  const reading = useDerivedValue(() => readingAt(readings, x.get(), width));
  // Uses the unlimited `y`. Over the volumes, `y` is greater than the height of the price area,
  // and the price falls below the lowest one on the axis.
  const price = useDerivedValue(() => priceText(y.get(), domain, area, decimals));
  const time = useDerivedValue(() => reading.get()?.time ?? '');
  const color = useDerivedValue(() => reading.get()?.color ?? COLORS.TRADEWIND);

  // Hides the crosshair by opacity instead of unmounting it, because mounting would need a render.
  const shown = useAnimatedStyle(() => ({ opacity: isActive.get() ? 1 : 0 }));
  // Limits only the drawn line to the chart's height, including the volumes.
  const across = useAnimatedStyle(() => ({
    transform: [{ translateY: Math.min(Math.max(y.get(), 0), maxVal) }],
  }));
  // Moves the dot as well as the vertical line. The dot lies inside the view that `across` moves,
  // so the two shifts together put it at the crossing.
  const down = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }] }));
  // Keeps the time label inside the chart, and moves the price label to the other side before the finger covers it.
  const timeSide = useAnimatedStyle(() => ({
    left: Math.min(Math.max(-x.get(), -TAG_WIDTH / 2), width - TAG_WIDTH - x.get()),
  }));
  // With a width of 400 and a label width of 100, the price label starts at 300 and jumps to 0 as
  // soon as `x` exceeds 300.
  const priceSide = useAnimatedStyle(() => ({
    left: x.get() > width - TAG_WIDTH ? 0 : width - TAG_WIDTH,
  }));

  // The outer view receives touches over the prices and the volumes. The layer inside it ignores
  // them, so the lines and labels never take a touch from the gesture.
  return (
    <GestureDetector gesture={gesture}>
      <View aria-hidden style={[styles.layer, { height: maxVal }]}>
        <Animated.View pointerEvents="none" style={[styles.layer, shown]}>
          <Animated.View style={[styles.corner, down]}>
            <Line x={0} y={maxVal} />
            <Animated.View style={[styles.tag, { top: maxVal + scaleHeight(6) }, timeSide]}>
              <NumberText animatedText={time} style={styles.tagText} />
            </Animated.View>
          </Animated.View>
          <Animated.View style={[styles.corner, across]}>
            <Line x={width} y={0} />
            <Animated.View style={[styles.tag, styles.price, priceSide]}>
              <NumberText animatedText={price} style={styles.tagText} />
            </Animated.View>
            <Animated.View style={[styles.dot, down]}>
              <View style={styles.heart} />
            </Animated.View>
          </Animated.View>
          <View style={styles.values}>
            {VALUES.map((letter, place) => (
              <Value key={letter} letter={letter} place={place} reading={reading} color={color} />
            ))}
          </View>
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

/** Labels of the open, close, high and low price. */
const VALUES = ['O', 'C', 'H', 'L'];

type ValueProps = {
  letter: string;
  /**
   * Index into the reading's `values`, which must have the same order as `VALUES`: open, close,
   * high, low.
   */
  place: number;
  reading: SharedValue<ReturnType<typeof readingAt>>;
  color: SharedValue<string>;
};

function Value({ letter, place, reading, color }: ValueProps) {
  // Gives an empty text when there is no reading for the position.
  const text = useDerivedValue(() => reading.get()?.values[place] ?? '');
  return (
    <View style={styles.value}>
      <BaseText style={styles.letter}>{letter}</BaseText>
      <View style={styles.number}>
        <NumberText animatedText={text} animatedColor={color} style={styles.numberText} />
      </View>
    </View>
  );
}

/**
 * In a chart 400 wide with labels 100 wide, the time label is centred on the line at `x` = 200,
 * with `left` at -50. At `x` = 20 `left` becomes -20 and at `x` = 390 it becomes -90, so the label
 * ends exactly at the chart's edge.
 */
const TAG_WIDTH = scaleHeight(100);
const TAG_HEIGHT = scaleHeight(20);
/**
 * Half of this is subtracted on both axes, so that the dot's centre lies on the crossing and not
 * its corner.
 */
const DOT = 14;

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, right: 0 },
  corner: { position: 'absolute', top: 0, left: 0 },
  tag: {
    position: 'absolute',
    width: TAG_WIDTH,
    height: TAG_HEIGHT,
    justifyContent: 'center',
    borderRadius: scaleHeight(4),
    backgroundColor: COLORS.WHITE,
  },
  price: { top: -TAG_HEIGHT / 2 },
  tagText: { width: '100%', fontSize: scaleFont(11), textAlign: 'center', color: COLORS.PORT },
  dot: {
    position: 'absolute',
    top: -DOT / 2,
    left: -DOT / 2,
    alignItems: 'center',
    justifyContent: 'center',
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    backgroundColor: COLORS.WHITE,
  },
  heart: { width: 6, height: 6, borderRadius: 3, backgroundColor: COLORS.HAVELOCK_BLUE },
  values: { flexDirection: 'row', paddingHorizontal: scaleWidth(18), backgroundColor: COLORS.PORT },
  value: { flex: 1, flexDirection: 'row' },
  letter: { ...TEXT.caption, color: INK_ON_DARK.quiet },
  number: { flex: 1, marginLeft: 3 },
  numberText: { ...TEXT.caption, width: '100%', fontFamily: FONTS.MEDIUM },
});
