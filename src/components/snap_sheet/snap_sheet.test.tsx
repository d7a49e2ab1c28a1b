/*
 * Checks with fake timers that the touch guard outlasts the sheet's slide.
 */
import { act, render } from '@testing-library/react-native';
import { useSharedValue } from 'react-native-reanimated';
import { touchGuard } from '@/platform/touch_guard';
import { SnapSheet } from './snap_sheet';

const STOPS = [500, 100] as const;
const SlidingSheet = () => <SnapSheet slidesIn stops={STOPS} position={useSharedValue(0)} />;

test('ignores repeated taps until 600 ms after the sheet has slid in', () => {
  jest.useFakeTimers();
  touchGuard.handleTouch({ pageX: 180, pageY: 700 });
  render(<SlidingSheet />);
  // The slide takes 250 ms, so the guard should end at 850 ms: still active at 800, over at 1400.
  act(() => jest.advanceTimersByTime(800));
  expect(touchGuard.isActive).toBe(true);
  act(() => jest.advanceTimersByTime(600));
  expect(touchGuard.isActive).toBe(false);
});
