/*
 * Runs the hook's 500 ms delay on fake timers, once with no focused field and once with another
 * field focused.
 */
import { renderHook } from '@testing-library/react-native';
import { TextInput } from 'react-native';
import { useFocusAfter } from './use_focus_after';

jest.useFakeTimers();

test.each([
  ['focuses the field after the delay', null, 1],
  ['does not take the focus away from a field that the user has chosen meanwhile', {}, 0],
])('%s', (_, focusedField, expectedCalls) => {
  const { result } = renderHook(() => useFocusAfter(500));
  const focus = jest.fn();
  // The ref can be filled after rendering because the hook reads it only when the timer fires.
  result.current.current = { focus } as never;
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(focusedField as never);
  jest.advanceTimersByTime(500);
  expect(focus).toHaveBeenCalledTimes(expectedCalls);
});
