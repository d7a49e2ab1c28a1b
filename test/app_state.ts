import { act } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

const listeners = new Set<(state: AppStateStatus) => void>();
jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
  listeners.add(listener);
  return { remove: () => listeners.delete(listener) } as never;
});

/** Moves the app to the background, or back to the foreground. */
export const setAppState = (state: AppStateStatus) =>
  act(() => {
    AppState.currentState = state;
    for (const listener of listeners) listener(state);
  });

/** Puts the app into the background for some minutes, and returns to it. */
export function comeBackAfter(minutes: number) {
  setAppState('background');
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + minutes * 60_000);
  setAppState('active');
  now.mockRestore();
}
