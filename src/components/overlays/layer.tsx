import { memo, type PropsWithChildren, useEffect, useRef, useState } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { COLORS } from '@/config/theme';
import { useLatest } from '@/listeners/use_latest';
import { onBackButton } from '@/platform/back_button';
import { type AnyText, i18n } from '@/translations';
import { DOUBLE_TAP_MS } from '../buttons/use_one_press';
import { KeyboardAvoided } from '../wrappers/keyboard_wrapper';
import { enterDialog } from './enter_dialog';
import { Hosted } from './layer_host';
import { useSwipeDown } from './use_swipe_down';

/** What every sheet and card of the app has in common; each passes only what it does otherwise. */
export type LayerProps = PropsWithChildren<{
  isVisible: boolean;
  /** Asked for by the back button, a tap on the backdrop and a swipe down: the owner turns `isVisible` off. */
  hide: () => void;
  /** What a screen reader calls the dialog. */
  name: AnyText;
  /** The content has a "Close" of its own: then screen readers leave out the backdrop's. */
  hasClose?: boolean;
  /** Takes the place of `hide` at the back button. */
  onBack?: () => void;
  /** Runs once it has left the screen, unless it was opened again in the meantime. */
  onHidden?: () => void;
  canSwipe?: boolean;
  /** Comes and goes in place instead of sliding. */
  fades?: boolean;
  enterMs?: number;
  exitMs?: number;
  backdrop?: string;
  backdropOpacity?: number;
  backdropEnterMs?: number;
  backdropExitMs?: number;
}>;

type Props = LayerProps & {
  /** Where on the screen the content stands. */
  place: StyleProp<ViewStyle>;
  /** Drawn over its parent rather than over the whole app. */
  isInPlace?: boolean;
};

export function Layer({ isInPlace, onHidden, ...props }: Props) {
  const [isPresent, setPresent] = useState(props.isVisible);
  if (props.isVisible && !isPresent) setPresent(true);
  if (!isPresent) return null;

  const leave = () => {
    setPresent(false);
    onHidden?.();
  };
  const layer = <MovingLayer {...props} onHidden={leave} />;
  return isInPlace ? layer : <Hosted>{layer}</Hosted>;
}

function MovingLayer({
  isVisible,
  hide,
  name,
  hasClose,
  onBack = hide,
  onHidden,
  canSwipe = true,
  fades = false,
  enterMs = 350,
  exitMs = 400,
  backdrop = COLORS.BIG_STONE_08,
  backdropOpacity = 1,
  backdropEnterMs = enterMs,
  backdropExitMs = 0,
  place,
  children,
}: Omit<Props, 'isInPlace'>) {
  const { height } = useWindowDimensions();
  const keyboard = useReanimatedKeyboardAnimation();
  const dialog = useRef<View>(null);
  const away = useSharedValue(1);
  const dim = useSharedValue(0);
  const { pull, gesture } = useSwipeDown(isVisible, canSwipe, hide);

  /** While it is seen, it takes the touches: the second tap of a double tap is none on the screen below. */
  const [isLetGo, setLetGo] = useState(false);
  useEffect(() => {
    if (isVisible) return setLetGo(false);
    const timer = setTimeout(() => setLetGo(true), exitMs);
    return () => clearTimeout(timer);
  }, [isVisible, exitMs]);

  /** And that of a double tap on what opened it is none on its backdrop. */
  const openedAt = useRef(0);
  const tapBackdrop = () => {
    if (Date.now() - openedAt.current > DOUBLE_TAP_MS) hide();
  };

  const back = useLatest(onBack);
  useEffect(() => {
    if (!isVisible) return;
    openedAt.current = Date.now();
    const leaveDialog = enterDialog(dialog.current);
    const releaseBack = onBackButton(() => {
      back();
      return true;
    });
    return () => {
      releaseBack();
      leaveDialog();
    };
  }, [isVisible]);

  const move = useLatest((onEnd: () => void) => {
    dim.set(withTiming(isVisible ? 1 : 0, { duration: isVisible ? backdropEnterMs : backdropExitMs }));
    away.set(
      withTiming(isVisible ? 0 : 1, { duration: isVisible ? enterMs : exitMs }, (isFinished) => {
        if (isFinished) scheduleOnRN(onEnd);
      }),
    );
  });
  const gone = useLatest(() => onHidden?.());
  useEffect(() => {
    // the end of an animation is reported late: by then the layer may be open again
    let isLatest = true;
    move(() => {
      if (isLatest && !isVisible) gone();
    });
    return () => {
      isLatest = false;
    };
  }, [isVisible]);

  const backdropStyle = useAnimatedStyle(() => ({ opacity: dim.get() * backdropOpacity }));
  const placeStyle = useAnimatedStyle(() => ({ paddingBottom: -keyboard.height.get() }));
  const contentStyle = useAnimatedStyle(() => ({
    opacity: fades ? 1 - away.get() : 1,
    transform: [{ translateY: pull.get() + (fades ? 0 : away.get() * height) }],
  }));

  return (
    <View
      ref={dialog}
      role="dialog"
      aria-modal
      accessibilityLabel={i18n.t(name)}
      onAccessibilityEscape={onBack}
      pointerEvents={isLetGo ? 'none' : 'auto'}
      style={styles.layer}
    >
      <Animated.View
        pointerEvents={isVisible ? 'auto' : 'none'}
        style={[StyleSheet.absoluteFill, { backgroundColor: backdrop }, backdropStyle]}
      >
        <Pressable
          aria-hidden={hasClose}
          accessibilityRole="button"
          accessibilityLabel={i18n.t('common:close')}
          focusable={false}
          onPress={tapBackdrop}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
      <Animated.View
        pointerEvents={isVisible ? 'box-none' : 'none'}
        style={[StyleSheet.absoluteFill, place, placeStyle]}
      >
        <GestureDetector gesture={gesture}>
          <Animated.View style={[styles.content, contentStyle]}>
            <KeyboardAvoided value>
              <Content isVisible={isVisible}>{children}</Content>
            </KeyboardAvoided>
          </Animated.View>
        </GestureDetector>
      </Animated.View>
    </View>
  );
}

/** A layer leaves the way it last looked, also when its owner has already cleared what it showed. */
const Content = memo(
  ({ children }: PropsWithChildren<{ isVisible: boolean }>) => children,
  (_, next) => !next.isVisible,
);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  content: { flexShrink: 1 },
});
