import { makeAutoObservable } from 'mobx';

/** Longest pause between two taps of an impatient user, in ms. */
export const DOUBLE_TAP_MS = 600;

/** Greatest distance between two taps on the same button, in points. */
const REACH = 40;

type Place = { pageX: number; pageY: number };

/**
 * Protects new content from the taps of an impatient user, who could press a button without having read it. If the
 * content changes while the user is tapping, the app ignores all touches until they have paused for `DOUBLE_TAP_MS`.
 */
class TouchGuard {
  isActive = false;
  /** Timer that runs until the user has paused for `DOUBLE_TAP_MS`. */
  private pause?: ReturnType<typeof setTimeout>;
  /** Undefined after a press in a system dialog, because the position of such a press is unknown. */
  private latestTap?: Place;

  constructor() {
    makeAutoObservable<this, 'pause' | 'latestTap'>(
      this,
      { pause: false, latestTap: false },
      { autoBind: true },
    );
  }

  /** Call this when content appears, disappears or moves. Does nothing unless the user has just tapped. */
  protectNewContent() {
    if (!this.pause || this.isActive) return;
    this.isActive = true;
    this.startPause();
  }

  /** Call this for each touch. Returns true if the app must ignore the touch. */
  handleTouch(place: Place): boolean {
    // A tap in a different place doesn't repeat the previous tap. It is ignored as well, but it doesn't extend the time
    // for which taps are ignored.
    if (this.isActive && this.isElsewhere(place)) return true;
    this.latestTap = place;
    this.startPause();
    return this.isActive;
  }

  /** Call this while an ignored touch moves. A user who scrolls isn't tapping, so the next touch works again. */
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
    return !!latestTap && Math.hypot(pageX - latestTap.pageX, pageY - latestTap.pageY) > REACH;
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
