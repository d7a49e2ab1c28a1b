import { observer } from 'mobx-react-lite';
import { createContext, type PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { KeyboardAvoidingView, type KeyboardAvoidingViewProps } from 'react-native-keyboard-controller';
import { SIZES } from '@/config/theme';
import { keyboardBarHeight } from '@/listeners/use_keyboard_manager';

type Props = PropsWithChildren<{
  /**
   * Distance from the top of the window to the top of this view. The default value is the distance for a `CardPage`.
   */
  verticalOffset?: number;
  enabled?: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * Additional properties for the `KeyboardAvoidingView`. They override the properties that this component sets, except
   * `enabled`.
   */
  params?: Omit<KeyboardAvoidingViewProps, 'children'>;
}>;

/**
 * True inside a `KeyboardWrapper`, which already makes room for the keyboard. Scroll views inside it must not make room
 * a second time.
 */
export const KeyboardAvoided = createContext(false);

/** Keeps its children above the keyboard. Use it for fields outside of a scroll view, and for buttons below one. */
export const KeyboardWrapper = observer(function KeyboardWrapper({
  verticalOffset = SIZES.CARD_TOP,
  enabled = true,
  style,
  params,
  children,
}: Props) {
  return (
    <KeyboardAvoided value={enabled}>
      <KeyboardAvoidingView
        behavior="padding"
        keyboardVerticalOffset={verticalOffset + keyboardBarHeight()}
        style={[styles.fill, style]}
        {...params}
        enabled={enabled}
      >
        {children}
      </KeyboardAvoidingView>
    </KeyboardAvoided>
  );
});

const styles = StyleSheet.create({ fill: { flex: 1 } });
