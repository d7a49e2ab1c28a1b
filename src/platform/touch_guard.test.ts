import { autorun } from 'mobx';
import { DOUBLE_TAP_MS, touchGuard } from './touch_guard';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.runAllTimers();
  jest.useRealTimers();
});

/** Taps on the screen after a pause. Returns true if the app ignores the tap. */
function isIgnored(pauseMs: number, pageY = 700): boolean {
  jest.advanceTimersByTime(pauseMs);
  return touchGuard.handleTouch({ pageX: 180, pageY });
}

test('ignores taps on new content until the user has paused, however long they keep tapping', () => {
  expect(isIgnored(0)).toBe(false);
  jest.advanceTimersByTime(400);
  touchGuard.protectNewContent();
  for (const pauseMs of [100, 500, DOUBLE_TAP_MS - 1]) expect(isIgnored(pauseMs)).toBe(true);
  expect(isIgnored(DOUBLE_TAP_MS)).toBe(false);
  // The app accepts a quick second tap, because the content hasn't changed since the last accepted tap.
  expect(isIgnored(100)).toBe(false);
});

test('accepts a tap on new content if the user was not tapping when it appeared', () => {
  isIgnored(0);
  jest.advanceTimersByTime(DOUBLE_TAP_MS);
  touchGuard.protectNewContent();
  expect(isIgnored(0)).toBe(false);
});

test('does not extend the time in which taps are ignored if the content changes again', () => {
  isIgnored(0);
  for (let i = 0; i < 6; i++) {
    touchGuard.protectNewContent();
    jest.advanceTimersByTime(DOUBLE_TAP_MS / 6);
  }
  expect(isIgnored(0)).toBe(false);
});

test("ignores taps on new content only near the user's previous tap", () => {
  isIgnored(0);
  touchGuard.protectNewContent();
  expect(isIgnored(200, 665)).toBe(true);
  expect(isIgnored(200, 200)).toBe(false);
});

test('moves the area in which taps are ignored to the place of the latest tap', () => {
  isIgnored(0, 200);
  const tops: (number | undefined)[] = [];
  const stop = autorun(() => tops.push(touchGuard.protectedArea?.top));
  isIgnored(100, 700);
  stop();
  expect(tops).toEqual([160, 660]);
});

test('ignores the first swipe on new content, but accepts the next touch', () => {
  isIgnored(0);
  touchGuard.protectNewContent();
  expect(isIgnored(200)).toBe(true);
  touchGuard.handleMove({ pageX: 180, pageY: 600 });
  expect(isIgnored(100)).toBe(false);
});
