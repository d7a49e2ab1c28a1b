import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { type SharedValue, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '@/listeners/use_latest';

type Motion = {
  isVisible: boolean;
  onHidden: () => void;
  /** How far a finger holds the content down. */
  pull: SharedValue<number>;
  fades: boolean;
  enterMs: number;
  exitMs: number;
  backdropOpacity: number;
  backdropEnterMs: number;
  backdropExitMs: number;
};

/** Brings a layer and takes it away: gives what moves its backdrop and its content. */
export function useLayerMotion({ isVisible, onHidden, pull, fades, backdropOpacity, ...times }: Motion) {
  const { height } = useWindowDimensions();
  const away = useSharedValue(1);
  const dim = useSharedValue(0);

  const move = useLatest((onEnd: () => void) => {
    const { enterMs, exitMs, backdropEnterMs, backdropExitMs } = times;
    dim.set(withTiming(isVisible ? 1 : 0, { duration: isVisible ? backdropEnterMs : backdropExitMs }));
    away.set(
      withTiming(isVisible ? 0 : 1, { duration: isVisible ? enterMs : exitMs }, (isFinished) => {
        if (isFinished) scheduleOnRN(onEnd);
      }),
    );
  });
  const leave = useLatest(onHidden);
  useEffect(() => {
    // the end of an animation is reported late: by then the layer may be open again
    let isLatest = true;
    move(() => {
      if (isLatest && !isVisible) leave();
    });
    return () => {
      isLatest = false;
    };
  }, [isVisible]);

  return {
    backdropStyle: useAnimatedStyle(() => ({ opacity: dim.get() * backdropOpacity })),
    contentStyle: useAnimatedStyle(() => ({
      opacity: fades ? 1 - away.get() : 1,
      transform: [{ translateY: pull.get() + (fades ? 0 : away.get() * height) }],
    })),
  };
}
