import { memo, type PropsWithChildren, useRef, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { COLORS } from '@/config/theme';
import { useLightStatusBarIcons } from '@/platform/status_bar';
import { type AnyText, i18n } from '@/translations';
import { KeyboardAvoided } from '../wrappers/keyboard_wrapper';
import { Hosted } from './layer_host';
import { useDialog } from './use_dialog';
import { useLayerMotion } from './use_layer_motion';
import { useStrayTaps } from './use_stray_taps';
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
  const layer = <MovingLayer {...props} isInPlace={isInPlace} onHidden={leave} />;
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
  isInPlace,
  children,
}: Omit<Props, 'onHidden'> & { onHidden: () => void }) {
  const keyboard = useReanimatedKeyboardAnimation();
  const dialog = useRef<View>(null);
  const { pull, gesture } = useSwipeDown(isVisible, canSwipe, hide);
  const { isLetGo, tapBackdrop } = useStrayTaps(isVisible, exitMs, hide);
  useDialog(dialog, isVisible, onBack);
  useLightStatusBarIcons(isVisible && !isInPlace && backdrop !== COLORS.TRANSPARENT);
  const { backdropStyle, contentStyle } = useLayerMotion({
    isVisible,
    onHidden,
    pull,
    fades,
    enterMs,
    exitMs,
    backdropOpacity,
    backdropEnterMs,
    backdropExitMs,
  });
  const placeStyle = useAnimatedStyle(() => ({ paddingBottom: -keyboard.height.get() }));

  return (
    <View
      ref={dialog}
      role="dialog"
      aria-modal
      accessibilityViewIsModal // a phone's views don't know the line above
      accessibilityLabel={i18n.t(name)}
      onAccessibilityEscape={hide}
      pointerEvents={isLetGo ? 'none' : 'auto'}
      style={styles.layer}
    >
      <Animated.View
        pointerEvents={isVisible ? 'auto' : 'none'}
        style={[StyleSheet.absoluteFill, { backgroundColor: backdrop }, backdropStyle]}
      >
        <Pressable
          aria-hidden={hasClose}
          accessible={!hasClose} // iPhones hide only what lies in a hidden view, not itself
          accessibilityRole="button"
          accessibilityLabel={i18n.t('common:close')}
          tabIndex={-1}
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
