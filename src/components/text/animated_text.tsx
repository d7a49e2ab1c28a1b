import { StyleSheet, TextInput } from 'react-native';
import Animated, { useAnimatedProps } from 'react-native-reanimated';
import { platformOS } from '@/platform/os';
import { scaleFont } from '@/platform/scale';
import type { AnimatedTextProps } from './animated_text_props';
import { numberStyle } from './number_style';

/**
 * Text field that can't be edited. Plain text can't change on the UI thread, but the text of a `TextInput` can. Screen
 * readers treat this field as plain text.
 */
const Field = Animated.createAnimatedComponent(TextInput);

export function AnimatedText({ text, color, style }: AnimatedTextProps) {
  const animated = useAnimatedProps(() => {
    const shown = text.get();
    return { text: shown, defaultValue: shown, accessibilityLabel: shown };
  });
  return (
    <Field
      accessibilityRole="text"
      editable={false}
      pointerEvents="none"
      allowFontScaling={false}
      underlineColorAndroid="transparent"
      style={[numberStyle, styles.field, style, color && { color }]}
      animatedProps={animated}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    padding: 0,
    ...(platformOS.isAndroid && { height: scaleFont(15), paddingVertical: 0 }),
  },
});
