import { makeAutoObservable, observableRef } from 'mobx';

/** Longest pause between two taps of an impatient user, in ms. */
export const DOUBLE_TAP_MS = 600;

/** Two taps within this distance count as taps on the same place. In points, horizontally and vertically. */
const REACH = 40;

type Place = { pageX: number; pageY: number };

/**
 * Protects new content from the taps of an impatient user, who could press a button without having read it. If the
 * content changes while the user is tapping, the app ignores touches in the same place until they have paused for
 * `DOUBLE_TAP_MS`. Touches in other places still work, because a fast user may know where the next button is.
 */
class TouchGuard {
  isActive = false;
  /** Timer that starts again with each tap. It ends once the user hasn't tapped for `DOUBLE_TAP_MS`. */
  private pause?: ReturnType<typeof setTimeout>;
  /** Position of the latest tap. Undefined after a press in a system dialog, which doesn't report the position. */
  private latestTap?: Place = undefined;

  constructor() {
    makeAutoObservable<this, 'pause' | 'latestTap'>(
      this,
      { pause: false, latestTap: observableRef },
      { autoBind: true },
    );
  }

  /** Area in which touches are ignored while `isActive` is true. Undefined stands for the whole app. */
  get protectedArea() {
    if (!this.latestTap) return undefined;
    const { pageX, pageY } = this.latestTap;
    return { left: pageX - REACH, top: pageY - REACH, width: 2 * REACH, height: 2 * REACH };
  }

  /**
   * Call this when content appears, disappears or moves. If the user has tapped within the last `DOUBLE_TAP_MS`, the
   * app starts to ignore taps in the same place.
   */
  protectNewContent() {
    if (!this.pause || this.isActive) return;
    this.isActive = true;
    this.startPause();
  }

  /** Call this for each touch. Returns true if the app must ignore the touch. */
  handleTouch(place: Place): boolean {
    if (this.isElsewhere(place)) this.isActive = false;
    this.latestTap = place;
    this.startPause();
    return this.isActive;
  }

  /**
   * Call this when the finger moves during an ignored touch. If the finger moves far enough, the user is scrolling
   * instead of tapping impatiently, so the app accepts the next touch.
   */
  handleMove(place: Place) {
    if (this.isElsewhere(place)) this.endPause();
  }

  /**
   * Call this when the user presses a button of a system dialog. Returns true if this was an impatient tap. The app
   * must then show the dialog again, because the user can't have read it.
   */
  handleDialogPress(): boolean {
    this.startPause();
    if (this.isActive && this.latestTap) return true;
    this.latestTap = undefined;
    this.isActive = true;
    return false;
  }

  private isElsewhere({ pageX, pageY }: Place) {
    const { latestTap } = this;
    if (!latestTap) return false;
    return Math.max(Math.abs(pageX - latestTap.pageX), Math.abs(pageY - latestTap.pageY)) > REACH;
  }

  private startPause() {
    clearTimeout(this.pause);
    this.pause = setTimeout(this.endPause, DOUBLE_TAP_MS);
  }

  private endPause() {
    clearTimeout(this.pause);
    this.pause = undefined;
    this.isActive = false;
  }
}

export const touchGuard = new TouchGuard();
