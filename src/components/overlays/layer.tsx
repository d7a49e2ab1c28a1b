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
import { Shield } from './shield';
import { useDialog } from './use_dialog';
import { useLayerMotion } from './use_layer_motion';
import { useSwipeDown } from './use_swipe_down';

/** Properties shared by all sheets and dialogs. */
export type LayerProps = PropsWithChildren<{
  isVisible: boolean;
  /** Called by the back button, a tap on the backdrop and a swipe down. Must set `isVisible` to false. */
  hide: () => void;
  /** Name of the dialog for screen readers. */
  name: AnyText;
  /** True if the content has its own close button. Screen readers then ignore the backdrop. */
  hasClose?: boolean;
  /** Called by the back button. If this property is missing, the back button calls `hide`. */
  onBack?: () => void;
  /** Called when the layer has left the screen, unless it has been reopened in the meantime. */
  onHidden?: () => void;
  canSwipe?: boolean;
  /** True to fade in and out instead of sliding. */
  fades?: boolean;
  enterMs?: number;
  exitMs?: number;
  backdrop?: string;
  backdropOpacity?: number;
  backdropEnterMs?: number;
  backdropExitMs?: number;
}>;

type Props = LayerProps & {
  /** Position of the content on the screen. */
  place: StyleProp<ViewStyle>;
  /** True to cover only the parent view instead of the whole app. */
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
      accessibilityViewIsModal // Phones need `accessibilityViewIsModal`, because they ignore `aria-modal`.
      accessibilityLabel={i18n.t(name)}
      onAccessibilityEscape={hide}
      // While the layer closes, users already reach the screen around its content.
      pointerEvents={isVisible ? 'auto' : 'box-none'}
      style={styles.layer}
    >
      <Animated.View
        pointerEvents={isVisible ? 'auto' : 'none'}
        style={[StyleSheet.absoluteFill, { backgroundColor: backdrop }, backdropStyle]}
      >
        <Pressable
          aria-hidden={hasClose}
          // On iPhones, `aria-hidden` hides only the children of a view from screen readers. `accessible={false}` also
          // hides the view itself.
          accessible={!hasClose}
          accessibilityRole="button"
          accessibilityLabel={i18n.t('common:close')}
          tabIndex={-1}
          onPress={hide}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
      <Animated.View pointerEvents="box-none" style={[StyleSheet.absoluteFill, place, placeStyle]}>
        <GestureDetector gesture={gesture}>
          <Animated.View
            pointerEvents={isVisible ? 'auto' : 'box-only'}
            style={[styles.content, contentStyle]}
          >
            <KeyboardAvoided value>
              <Content isVisible={isVisible}>{children}</Content>
            </KeyboardAvoided>
          </Animated.View>
        </GestureDetector>
      </Animated.View>
      {isVisible ? <Shield /> : null}
    </View>
  );
}

/**
 * Content of a layer, which stops updating when the layer closes. This way, the content stays visible during the
 * closing animation even if its data has already been cleared.
 */
const Content = memo(
  ({ children }: PropsWithChildren<{ isVisible: boolean }>) => children,
  (_, next) => !next.isVisible,
);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  content: { flexShrink: 1 },
});
