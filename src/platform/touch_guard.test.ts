/*
 * Replays taps, waits and content changes against the shared `touchGuard` with a fake clock. Its
 * state outlives each test, so most scenarios begin with `start`, which taps elsewhere and then on
 * the button to leave one fresh tap there.
 */
import { touchGuard } from './touch_guard';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const BUTTON = 700;
const ELSEWHERE = 200;

/** Taps on the screen after a pause. Returns true if the app accepts the tap. */
function tap(pauseMs: number, pageY = BUTTON): boolean {
  // Also moves `Date.now()` and runs the timers that are due, so protection that ends exactly at
  // this moment is over before the tap.
  jest.advanceTimersByTime(pauseMs);
  return !touchGuard.handleTouch({ pageX: 180, pageY });
}

/** Taps on a button after a long pause. */
const start = () => tap(60_000, ELSEWHERE) && tap(0);

/** Simulates a loader that covers the app for some time, and then shows the result of a request. */
function wait(tapsMs: number[], endMs: number) {
  // Times count from the start of the wait, not from the previous tap.
  const begin = Date.now();
  const waitUntil = (ms: number) => jest.advanceTimersByTime(begin + ms - Date.now());
  const endWait = touchGuard.startWait();
  touchGuard.protectNewContent();
  for (const ms of tapsMs) {
    waitUntil(ms);
    tap(0);
  }
  waitUntil(endMs);
  endWait();
  touchGuard.protectNewContent();
}

// Each ignored tap restarts the 600 ms. In the first row, the taps at 100, 600 and 1199 ms are
// ignored, and the last one at 1799 ms counts.
test.each<[string, waitMs: number, pausesMs: number[], accepted: boolean[]]>([
  ['at once', 0, [100, 500, 599, 600], [false, false, false, true]],
  ['after a minute', 60_000, [100, 500, 600, 100], [false, false, true, true]],
])(
  'ignores repeated taps on content that has changed %s, until the user has paused for 600 ms',
  (_, waitMs, pausesMs, accepted) => {
    start();
    jest.advanceTimersByTime(waitMs);
    touchGuard.protectNewContent();
    expect(pausesMs.map((ms) => tap(ms))).toEqual(accepted);
  },
);

// The result appears at 1350 ms and needs 50 ms for drawing. Protection therefore ends 650 ms
// after it appears, or 1050 ms after it if the user has tapped at 700 ms.
test.each([
  ['600 ms if the user has only waited', [], 599, 650],
  ['1 second if the user has also tapped during the wait', [700], 999, 1050],
])('after a request, accepts a tap on the result after %s', (_, tapsMs, tooEarly, late) => {
  for (const [pause, isAccepted] of [
    [tooEarly, false],
    [late, true],
  ] as const) {
    start();
    wait(tapsMs, 1350);
    expect(tap(pause)).toBe(isAccepted);
  }
});

test('accepts all taps in other places, and repeated taps if nothing has changed', () => {
  start();
  expect([tap(100), tap(100)]).toEqual([true, true]);
  touchGuard.protectNewContent();
  expect([tap(100, ELSEWHERE), tap(100, ELSEWHERE)]).toEqual([true, true]);
});

test('ignores repeated taps until 600 ms after content has stopped moving, but accepts taps in other places', () => {
  start();
  touchGuard.protectNewContent(400);
  // Protection lasts 400 + 50 + 600 = 1050 ms. The tap at 300 ms doesn't extend it, because the
  // content is still moving, so the second tap at 1049 ms is just too early.
  expect([tap(300), tap(749)]).toEqual([false, false]);
  start();
  touchGuard.protectNewContent(400);
  expect([tap(100, ELSEWHERE), tap(100, ELSEWHERE)]).toEqual([true, true]);
});

test('accepts a tap after scrolling, although the scrolling has started in the same place', () => {
  start();
  // The finger is now 200 points from the tap, beyond the reach of 40, so the guard forgets the
  // tap and has nothing to protect.
  touchGuard.handleMove({ pageX: 180, pageY: 500 });
  touchGuard.protectNewContent();
  expect(tap(100)).toBe(true);
});

test('goes back for each press on "Back", even while the previous screen is still closing', () => {
  const screens = ['Markets', 'Settings', 'Contacts', 'Contact'];
  for (const name of screens.slice(1))
    touchGuard.addBackButton({ isFocused: () => screens.at(-1) === name, press: () => screens.pop() });
  start();
  touchGuard.handleBackTouch();
  screens.pop();
  touchGuard.protectNewContent();
  const presses = [100, 100, 100].map((pause) => {
    const isHandledByScreen = tap(pause);
    // The guard has kept the tap from the screen. On release, it presses the "Back" button of the
    // focused screen itself.
    touchGuard.handleRelease();
    touchGuard.protectNewContent();
    return [isHandledByScreen, screens.at(-1)];
  });
  // The third press changes nothing, because "Markets" has no registered "Back" button.
  expect(presses).toEqual([
    [false, 'Settings'],
    [false, 'Markets'],
    [false, 'Markets'],
  ]);
});

test('after a press in a system dialog, ignores taps only in the middle of the screen and only for 600 ms', () => {
  const closeDialog = () => {
    jest.advanceTimersByTime(60_000);
    touchGuard.acceptDialogPress();
  };
  closeDialog();
  // Ignored taps don't restart the time here. They come at 300 and 599 ms, and protection ends at
  // 50 + 600 = 650 ms.
  expect([tap(300), tap(299), tap(51)]).toEqual([false, false, true]);
  closeDialog();
  expect(tap(0, 10)).toBe(true);
});
