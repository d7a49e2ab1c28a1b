import { useRef, useState } from 'react';
import { Text } from 'react-native';
import { useAnimatedReaction } from 'react-native-reanimated';
import type { AnimatedTextProps } from './animated_text_props';
import { numberStyle } from './number_style';

/**
 * Plain text, because browsers have no animation thread. Screen readers would also announce a text field as editable.
 */
export function AnimatedText({ text, color, style }: AnimatedTextProps) {
  const element = useRef<Text & Node>(null);
  const [first] = useState(() => text.get() || ' '); // rendered once; a space keeps the line's height
  useAnimatedReaction(
    () => text.get(),
    (shown) => {
      const text = element.current?.firstChild;
      if (text) text.nodeValue = shown; // much faster than replacing the text node
    },
  );
  useAnimatedReaction(
    () => color?.get(),
    (tint) => {
      const { style: look } = (element.current ?? {}) as { style?: { color: string } };
      if (look && tint) look.color = tint;
    },
  );
  return (
    <Text ref={element} numberOfLines={1} style={[numberStyle, style]}>
      {first}
    </Text>
  );
}
