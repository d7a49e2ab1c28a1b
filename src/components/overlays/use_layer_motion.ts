import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { type SharedValue, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '@/listeners/use_latest';
import { touchGuard } from '@/platform/touch_guard';

type Motion = {
  isVisible: boolean;
  onHidden: () => void;
  /** Distance in points by which a finger has pulled the content down. */
  pull: SharedValue<number>;
  fades: boolean;
  enterMs: number;
  exitMs: number;
  backdropOpacity: number;
  backdropEnterMs: number;
  backdropExitMs: number;
};

/** Animates a sheet or dialog in and out. Returns the animated styles of its backdrop and content. */
export function useLayerMotion({ isVisible, onHidden, pull, fades, backdropOpacity, ...times }: Motion) {
  const { height } = useWindowDimensions();
  const hidden = useSharedValue(1);
  const backdropShown = useSharedValue(0);

  const move = useLatest((onEnd: () => void) => {
    const { enterMs, exitMs, backdropEnterMs, backdropExitMs } = times;
    const duration = isVisible ? enterMs : exitMs;
    touchGuard.protectNewContent(duration);
    backdropShown.set(
      withTiming(isVisible ? 1 : 0, { duration: isVisible ? backdropEnterMs : backdropExitMs }),
    );
    hidden.set(
      withTiming(isVisible ? 0 : 1, { duration }, (isFinished) => {
        if (isFinished) scheduleOnRN(onEnd);
      }),
    );
  });
  const leave = useLatest(onHidden);
  useEffect(() => {
    // The app learns with a delay that the closing animation has ended. If the layer has been reopened in the meantime,
    // it must stay open.
    let isLatest = true;
    move(() => {
      if (isLatest && !isVisible) leave();
    });
    return () => {
      isLatest = false;
    };
  }, [isVisible]);

  return {
    backdropStyle: useAnimatedStyle(() => ({ opacity: backdropShown.get() * backdropOpacity })),
    contentStyle: useAnimatedStyle(() => ({
      opacity: fades ? 1 - hidden.get() : 1,
      transform: [{ translateY: pull.get() + (fades ? 0 : hidden.get() * height) }],
    })),
  };
}
