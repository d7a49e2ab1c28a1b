import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, FONTS, TEXT } from '@/config/theme';
import { useLatest } from '@/listeners/use_latest';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { QUOTE_SECONDS } from '@/services/trading/quote';
import { Icons } from '../icons/icons';
import { BaseText } from '../text/base_text';
import { formatCountdown } from './countdown_text';

type Props = {
  /** Time from which the quote is valid, in ms since 1970. Default: now. */
  since?: number;
  /** Called once when the quote expires. */
  finalAction: () => void;
  /** Stops the countdown permanently. */
  isStopped?: boolean;
  /** True if the quote is no longer valid, regardless of the time left. */
  isOver?: boolean;
};

/** Calculates the time left from the clock, because timers stop while the phone sleeps. */
const secondsLeft = (since: number) => Math.max(QUOTE_SECONDS - Math.round((Date.now() - since) / 1000), 0);

/** Countdown of a quote's validity. Mount a new timer for each quote. */
export const ConvertTimer = memo(function ConvertTimer({ since, finalAction, isStopped, isOver }: Props) {
  const [start] = useState(() => since ?? Date.now());
  const [left, setLeft] = useState(() => secondsLeft(start));
  const count = isOver ? 0 : left;
  const end = useLatest(finalAction);

  useEffect(() => {
    if (isStopped || isOver) return;
    const ticking = setInterval(() => {
      const seconds = secondsLeft(start);
      setLeft(seconds);
      if (seconds > 0) return;
      clearInterval(ticking);
      end();
    }, 1000);
    return () => clearInterval(ticking);
  }, [start, isStopped, isOver]);

  return (
    <View style={[styles.pill, count === 0 && styles.endedPill]}>
      <View style={[styles.circle, count === 0 && styles.endedCircle]}>
        <Icons type="ant" name="clockcircleo" size={14} color={COLORS.HAITI} />
      </View>
      <BaseText style={styles.time}>{formatCountdown(count).slice(3)}</BaseText>
    </View>
  );
});

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: scaleWidth(6),
    paddingVertical: scaleHeight(5),
    paddingHorizontal: scaleWidth(7),
    borderRadius: scaleHeight(4),
    backgroundColor: COLORS.PICTON_BLUE_01,
  },
  endedPill: { backgroundColor: COLORS.MANDY_01 },
  circle: {
    width: scaleHeight(22),
    height: scaleHeight(22),
    borderRadius: scaleHeight(11),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.PICTON_BLUE,
  },
  endedCircle: { backgroundColor: COLORS.MANDY },
  time: {
    ...TEXT.body,
    fontFamily: FONTS.MEDIUM,
    marginLeft: scaleWidth(5),
    color: COLORS.BLACK,
    fontVariant: ['tabular-nums'],
  },
});
