import { type RefObject, useRef } from 'react';
import { type HostInstance, Keyboard, type ScrollView, TextInput } from 'react-native';
import { useGenericKeyboardHandler } from 'react-native-keyboard-controller';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '@/listeners/use_latest';

/** Scroll view with the methods that React Native provides but that the type `ScrollView` lacks. */
type Scroller = ScrollView & HostInstance & { getInnerViewRef: () => HostInstance | null };

/**
 * Delay in ms before the position of the focused field is measured. Some pages hide a part of their content when the
 * keyboard opens, which moves the field.
 */
const SETTLING_MS = 100;

/**
 * Keeps the focused field visible while the keyboard is open. Use this for a scroll view that has buttons below it.
 * Call the returned function when the size of the scroll view changes.
 */
export function useFieldInSight(scroll: RefObject<ScrollView | null>, margin: number) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const show = () => {
    const view = scroll.current as Scroller | null;
    const content = view?.getInnerViewRef();
    if (!view || !content) return;
    // If the focused field is outside of this scroll view, `measureLayout` doesn't call its callback, so nothing
    // scrolls.
    TextInput.State.currentlyFocusedInput()?.measureLayout(content, (_x, top, _width, height) =>
      view.measureInWindow((_left, start, _wide, room) =>
        content.measureInWindow((_contentLeft, contentStart) => {
          const scrolled = start - contentStart;
          // If the field is taller than the visible part of the scroll view, the top of the field stays visible.
          const lowest = Math.min(top + height + margin - room, top);
          if (scrolled < lowest) view.scrollTo({ y: lowest });
          else if (scrolled > top) view.scrollTo({ y: Math.max(0, top - margin) });
        }),
      ),
    );
  };
  const showSoon = useLatest(() => {
    clearTimeout(timer.current);
    timer.current = setTimeout(show, SETTLING_MS);
  });
  useGenericKeyboardHandler(
    {
      onEnd: ({ height }) => {
        'worklet';
        if (height > 0) scheduleOnRN(showSoon);
      },
    },
    [showSoon],
  );
  return () => {
    // Doesn't scroll while the keyboard is still opening, because `onEnd` scrolls to the focused field once the
    // keyboard is open.
    if (Keyboard.isVisible()) showSoon();
  };
}
