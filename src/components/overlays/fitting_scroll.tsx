import { useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/** Scrolls only what doesn't fit; otherwise a finger on it pulls the sheet. Its buttons take a press beside a keyboard. */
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
