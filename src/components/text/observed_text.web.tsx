import { autorun } from 'mobx';
import { useLayoutEffect, useRef, useState } from 'react';
import type { Text } from 'react-native';
import { BaseText } from './base_text';
import type { ObservedTextProps } from './observed_text_props';

/** Written into the page directly: for one text, React would go through all that is drawn. */
export function ObservedText({ read, style }: ObservedTextProps) {
  const element = useRef<Text & Node>(null);
  const [first] = useState(() => read() || ' '); // holds the line open; React never writes again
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
