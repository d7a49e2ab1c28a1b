import { useRef, useState } from 'react';
import { Text } from 'react-native';
import { useAnimatedReaction } from 'react-native-reanimated';
import type { AnimatedTextProps } from './animated_text_props';
import { numberStyle } from './number_style';

/**
 * Animates plain text. Phones need a text field for this, but in a browser, screen readers would announce the field as
 * editable.
 */
export function AnimatedText({ text, color, style }: AnimatedTextProps) {
  const element = useRef<Text & Node>(null);
  // React renders only the initial text. Later changes are written directly to the DOM. A space keeps the height of an
  // empty line.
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
