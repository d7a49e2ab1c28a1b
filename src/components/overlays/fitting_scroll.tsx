import { useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/**
 * Scroll view that only scrolls if its content doesn't fit. Otherwise, swiping on it moves the sheet that contains it.
 * Its buttons react to the first press even while the keyboard is open.
 */
export function FittingScroll(props: ScrollViewProps) {
  const [room, setRoom] = useState(0);
  const [needed, setNeeded] = useState(0);
  return (
    <ScrollView
      bounces={false}
      keyboardShouldPersistTaps="handled"
      scrollEnabled={needed > room}
      onLayout={({ nativeEvent }) => setRoom(Math.ceil(nativeEvent.layout.height))}
      onContentSizeChange={(_, height) => setNeeded(Math.floor(height))}
      {...props}
    />
  );
}
