/*
 * Tests when and how far the hook scrolls, using fake measurements instead of a real layout. Each
 * case runs twice: through the keyboard handler that the hook registers, and through the function
 * that it returns.
 */
import { renderHook } from '@testing-library/react-native';
import { Keyboard, TextInput } from 'react-native';
import { useGenericKeyboardHandler } from 'react-native-keyboard-controller';
import { useFieldInSight } from './use_field_in_sight';

/**
 * Simulates a scroll view that is 300 points high, starts 100 points below the top of the window and is scrolled by 40
 * points.
 */
const scrollTo = jest.fn();
/**
 * The content starts at 60 and the view at 100, so the hook calculates 100 - 60 = 40 scrolled
 * points.
 */
const content = { measureInWindow: (callback: (x: number, y: number) => void) => callback(0, 60) };
const view = {
  scrollTo,
  getInnerViewRef: () => content,
  measureInWindow: (callback: (...box: number[]) => void) => callback(0, 100, 375, 300),
};

jest.useFakeTimers();

// With a margin of 20, the field at 320 needs 320 + 40 + 20 - 300 = 80. The field at 30 lies above
// the scrolled 40, so the target is 30 - 20 = 10.
test.each([
  ['does not scroll to a visible field', 250, 40, undefined],
  ['scrolls to a focused field below the visible part of the page', 320, 40, 80],
  ['scrolls to a focused field above the visible part of the page', 30, 40, 10],
  ['makes room for an error message below a tall field', 100, 270, 90],
])('%s when the keyboard opens or buttons appear above it', async (_, top, height, expected) => {
  scrollTo.mockClear();
  const measureLayout = (_content: unknown, callback: (...box: number[]) => void) =>
    callback(0, top, 300, height);
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue({ measureLayout } as never);
  const { result } = renderHook(() => useFieldInSight({ current: view as never }, 20));
  // Simulates opening the keyboard.
  jest.mocked(useGenericKeyboardHandler).mock.lastCall?.[0].onEnd?.({ height: 300 } as never);
  await jest.advanceTimersByTimeAsync(100);
  expect(scrollTo.mock.lastCall?.[0].y).toBe(expected);

  // Forgets the first scroll, so that the second expectation can't pass because of it.
  scrollTo.mockClear();
  jest.spyOn(Keyboard, 'isVisible').mockReturnValue(true);
  // Simulates buttons that appear above the keyboard.
  result.current();
  await jest.advanceTimersByTimeAsync(100);
  expect(scrollTo.mock.lastCall?.[0].y).toBe(expected);
});
