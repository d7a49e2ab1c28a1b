import { useRef, useState } from 'react';
import { Text } from 'react-native';
import { useAnimatedReaction } from 'react-native-reanimated';
import type { AnimatedTextProps } from './animated_text_props';
import { numberStyle } from './number_style';

/** A plain text here: the browser has no second thread, and a field would be read out as one. */
export function AnimatedText({ text, color, style }: AnimatedTextProps) {
  const element = useRef<Text>(null);
  const [first] = useState(() => text.get() || ' '); // holds the line open; React never writes again
  useAnimatedReaction(
    () => text.get(),
    (shown) => {
      if (element.current) Object.assign(element.current, { textContent: shown });
    },
  );
  return (
    <Text ref={element} style={[numberStyle, style, color && { color: color.get() }]}>
      {first}
    </Text>
  );
}
