import type { RefObject } from 'react';
import { type HostInstance, Keyboard, type ScrollView, TextInput } from 'react-native';
import { useGenericKeyboardHandler } from 'react-native-keyboard-controller';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '@/listeners/use_latest';

/** What a scroll view's type leaves out. */
type Scroller = ScrollView & HostInstance & { getInnerViewRef: () => HostInstance | null };

/**
 * For a scroll view that a keyboard makes lower, with buttons between the two: whenever a keyboard stands, or the focus
 * has moved on, the field in use is scrolled above them. The scroll view's own way knows the keyboard only. Call what
 * this gives back when the view's own size changes: buttons may come with the first key.
 */
export function useFieldInSight(scroll: RefObject<ScrollView | null>, isWanted: boolean, air: number) {
  const show = useLatest(() => {
    const view = scroll.current as Scroller | null;
    const content = view?.getInnerViewRef();
    if (!isWanted || !view || !content) return;
    // tells nothing when the field stands in another page
    TextInput.State.currentlyFocusedInput()?.measureLayout(content, (_x, top, _width, height) =>
      view.measureInWindow((_left, start, _wide, room) =>
        content.measureInWindow((_contentLeft, contentStart) => {
          const needed = top + height + air - room;
          if (needed > start - contentStart) view.scrollTo({ y: needed });
        }),
      ),
    );
  });
  useGenericKeyboardHandler(
    {
      onEnd: ({ height }) => {
        'worklet';
        if (height > 0) scheduleOnRN(show);
      },
    },
    [show],
  );
  return () => {
    if (Keyboard.isVisible()) show(); // while one slides in, its end will tell
  };
}
