import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, FONTS, TEXT } from '@/config/theme';
import { useLatest } from '@/listeners/use_latest';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { Icons } from '../icons/icons';
import { BaseText } from '../text/base_text';
import { countdownText } from './countdown_text';

/** How long a price quote holds, in seconds. */
const VALIDITY = 10;

type Props = {
  /** Called once, when the time is up. */
  finalAction: () => void;
  /** It stands still, for good. */
  isStopped?: boolean;
  /** The quote serves no more, whatever time was left. */
  isOver?: boolean;
};

/** Counts one quote down; a new quote needs a new timer. */
export const ConvertTimer = memo(function ConvertTimer({ finalAction, isStopped, isOver }: Props) {
  const [left, setLeft] = useState(VALIDITY);
  const count = isOver ? 0 : left;
  const end = useLatest(finalAction);

  useEffect(() => {
    if (isStopped || isOver) return;
    const start = Date.now();
    const ticking = setInterval(() => {
      // by the clock: a quote also grows old while the phone sleeps
      const seconds = Math.max(VALIDITY - Math.round((Date.now() - start) / 1000), 0);
      setLeft(seconds);
      if (seconds > 0) return;
      clearInterval(ticking);
      end();
    }, 1000);
    return () => clearInterval(ticking);
  }, [isStopped, isOver]);

  return (
    <View style={[styles.pill, count === 0 && styles.endedPill]}>
      <View style={[styles.circle, count === 0 && styles.endedCircle]}>
        <Icons type="ant" name="clockcircleo" size={14} color={COLORS.HAITI} />
      </View>
      <BaseText style={styles.time}>{countdownText(count).slice(3)}</BaseText>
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
