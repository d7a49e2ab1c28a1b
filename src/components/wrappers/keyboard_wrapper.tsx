import { observer } from 'mobx-react-lite';
import { createContext, type PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { KeyboardAvoidingView, type KeyboardAvoidingViewProps } from 'react-native-keyboard-controller';
import { SIZES } from '@/config/theme';
import { keyboardBarHeight } from '@/listeners/use_keyboard_manager';

type Props = PropsWithChildren<{
  /** From the top of the window to the top of this view: that of a card unless given. */
  verticalOffset?: number;
  enabled?: boolean;
  style?: StyleProp<ViewStyle>;
  /** More properties of the avoiding view; they win over the others, but for `enabled`. */
  params?: Omit<KeyboardAvoidingViewProps, 'children'>;
}>;

/** Tells the scroll view of a `BaseWrapper` inside that it need not make room for the keyboard itself. */
export const KeyboardAvoided = createContext(false);

/** Keeps what it holds above the keyboard: for fields outside a scroll view, and for buttons below one. */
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
