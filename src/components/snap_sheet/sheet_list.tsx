import { createContext, type Ref, useContext, useEffect } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import type { GestureType } from 'react-native-gesture-handler';
import type { SharedValue } from 'react-native-reanimated';
import { ScrollWithGesture } from '@/platform/scroll_with_gesture';

/** State that a `SnapSheet` shares with the list inside it. */
export const SheetContext = createContext<{
  drag: GestureType;
  scrolled: SharedValue<number>;
  isUp: boolean;
} | null>(null);

/**
 * List inside a `SnapSheet`. Swiping up on the list first raises the sheet to its highest stop, and then scrolls the
 * list.
 */
export function SheetList<Item>({ onScroll, ...props }: FlatListProps<Item> & { ref?: Ref<FlatList<Item>> }) {
  const sheet = useContext(SheetContext);
  if (!sheet) throw new Error('SheetList must be rendered inside a SnapSheet');
  const { drag, scrolled, isUp } = sheet;
  useEffect(() => scrolled.set(0), [scrolled]);

  return (
    <ScrollWithGesture gesture={drag}>
      <FlatList
        {...props}
        bounces={false}
        overScrollMode="never"
        onScroll={(event) => {
          scrolled.set(event.nativeEvent.contentOffset.y);
          onScroll?.(event);
        }}
        scrollEnabled={isUp}
        scrollEventThrottle={16}
      />
    </ScrollWithGesture>
  );
}
