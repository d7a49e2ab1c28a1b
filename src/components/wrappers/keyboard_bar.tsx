import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { KeyboardToolbar, useKeyboardState } from 'react-native-keyboard-controller';
import { COLORS } from '@/config/theme';
import { keyboardBar } from '@/listeners/use_keyboard_manager';
import { BaseText } from '../text/base_text';

/**
 * Bar above the keyboard. Render it once, above all screens. It stays below the window's edge until the keyboard opens.
 */
export const KeyboardBar = observer(() => {
  const isShown = useKeyboardState((keyboard) => keyboard.isVisible);
  if (!keyboardBar.isOn) return null;
  return (
    <KeyboardToolbar aria-hidden={!isShown}>
      <KeyboardToolbar.Prev />
      <KeyboardToolbar.Next />
      <KeyboardToolbar.Content>
        <BaseText numberOfLines={1} style={styles.title}>
          {keyboardBar.title}
        </BaseText>
      </KeyboardToolbar.Content>
      <KeyboardToolbar.Done />
    </KeyboardToolbar>
  );
});

const styles = StyleSheet.create({ title: { textAlign: 'center', color: COLORS.CADET_BLUE } });
