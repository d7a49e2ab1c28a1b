import { autorun } from 'mobx';
import { useLayoutEffect, useRef, useState } from 'react';
import type { Text } from 'react-native';
import { BaseText } from './base_text';
import type { ObservedTextProps } from './observed_text_props';

/** Changes the text in the page directly, because a React update would take much longer for a single text. */
export function ObservedText({ read, style }: ObservedTextProps) {
  const element = useRef<Text & Node>(null);
  // React renders only the initial text. Later changes are written directly to the DOM. If the initial text is empty, a
  // space keeps the height of the line.
  const [first] = useState(() => read() || ' ');
  useLayoutEffect(
    () =>
      autorun(() => {
        const shown = read();
        const text = element.current?.firstChild;
        if (text && text.nodeValue !== shown) text.nodeValue = shown;
      }),
    [read],
  );
  return (
    <BaseText ref={element} style={style}>
      {first}
    </BaseText>
  );
}
