import { type StyleProp, StyleSheet, TextInput, type TextStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedProps } from 'react-native-reanimated';
import { platformOS } from '@/platform/os';
import { scaleFont } from '@/platform/scale';
import { baseTextStyle } from './base_text';

// A text field is the one view whose text the animation thread can change.
const Field = Animated.createAnimatedComponent(TextInput);

type Props = { text: SharedValue<string>; color?: SharedValue<string>; style?: StyleProp<TextStyle> };

export function AnimatedText({ text, color, style }: Props) {
  const animated = useAnimatedProps(() => ({ text: text.get(), defaultValue: text.get() }));
  return (
    <Field
      editable={false}
      pointerEvents="none"
      allowFontScaling={false}
      underlineColorAndroid="transparent"
      style={[baseTextStyle.text, styles.field, style, color && { color: color.get() }]}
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
