import { useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/** Scroll view inside a sheet. If its content fits, swiping moves the whole sheet instead. */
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
