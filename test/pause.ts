import { act } from '@testing-library/react-native';

/** Waits for a fixed time. Use this only to prove that something doesn't happen. Otherwise, wait until it happens. */
export const pause = (milliseconds: number) =>
  act(() => new Promise<void>((done) => setTimeout(done, milliseconds)));
