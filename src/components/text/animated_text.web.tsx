import { useRef, useState } from 'react';
import { Text } from 'react-native';
import { useAnimatedReaction } from 'react-native-reanimated';
import type { AnimatedTextProps } from './animated_text_props';
import { numberStyle } from './number_style';

/**
 * Uses plain text instead of the text field that phones need, because browsers have no animation thread. Screen readers
 * would also announce a text field as editable.
 */
export function AnimatedText({ text, color, style }: AnimatedTextProps) {
  const element = useRef<Text & Node>(null);
  // React renders only the initial text. Later texts are written directly to the DOM. If the initial text is empty, a
  // space keeps the height of the line.
  const [first] = useState(() => text.get() || ' ');
  useAnimatedReaction(
    () => text.get(),
    (shown) => {
      const text = element.current?.firstChild;
      // Changing the value of the text node is much faster than replacing the node.
      if (text) text.nodeValue = shown;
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
