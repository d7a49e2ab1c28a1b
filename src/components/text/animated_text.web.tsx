import { useRef, useState } from 'react';
import { Text } from 'react-native';
import { useAnimatedReaction } from 'react-native-reanimated';
import type { AnimatedTextProps } from './animated_text_props';
import { numberStyle } from './number_style';

/** A plain text here: the browser has no second thread, and a field would be read out as one. */
export function AnimatedText({ text, color, style }: AnimatedTextProps) {
  const element = useRef<Text & Node>(null);
  const [first] = useState(() => text.get() || ' '); // holds the line open; React never writes again
  useAnimatedReaction(
    () => text.get(),
    (shown) => {
      const text = element.current?.firstChild;
      if (text) text.nodeValue = shown; // to replace the node would cost much more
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
