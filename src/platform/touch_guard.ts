import { makeAutoObservable, observableRef } from 'mobx';
import { Dimensions } from 'react-native';

/** Time in ms for which new content must be visible before the app accepts a repeated tap in the same place. */
export const READING_MS = 600;
/** The same time if the user has also tapped there during a wait. The taps of such users may be further apart. */
const READING_AFTER_WAIT_MS = 1000;
/** Time in ms until changed content is on the screen. */
const DRAWING_MS = 50;

/** Two taps within this distance count as taps in the same place. In points, horizontally and vertically. */
const REACH = 40;

type Place = { pageX: number; pageY: number };
type Area = { left: number; top: number; width: number; height: number };
type Tap = { area: Area; on: 'page' | 'backButton' | 'systemDialog'; wasRepeatedDuringWait?: boolean };
type BackButton = { isFocused: () => boolean; press: () => void };

const areaAround = ({ pageX, pageY }: Place): Area => ({
  left: pageX - REACH,
  top: pageY - REACH,
  width: 2 * REACH,
  height: 2 * REACH,
});

/** Returns the middle half of the window, which contains the buttons of system dialogs. */
function getDialogArea(): Area {
  const { width, height } = Dimensions.get('window');
  return { left: 0, top: height / 4, width, height: height / 2 };
}

const contains = ({ left, top, width, height }: Area, { pageX, pageY }: Place) =>
  pageX >= left && pageX <= left + width && pageY >= top && pageY <= top + height;

/**
 * Ignores taps on content that the user can't have seen yet. Users often tap in the same place again while they wait. If
 * the content in this place changes, the app ignores taps there until `READING_MS` have passed without another change or
 * tap. Taps in other places always count, because the user has aimed at them.
 */
class TouchGuard {
  /** True while the app ignores taps in the place of the latest tap. */
  isActive = false;
  private latestTap?: Tap = undefined;
  /** Time at which the latest change of the content is complete and on the screen. */
  private changeEndsAt = 0;
  /** True if the app ignores the latest tap. In browsers, only until its click. */
  private isTapIgnored = false;
  /** The current touch in a browser, with the area that was covered when it started. Always undefined on phones. */
  private browserTouch?: { coveredArea?: Area } = undefined;
  /** Number of requests for which the user is waiting. */
  private waits = 0;
  /** Time at which the system dialog on the screen has appeared. */
  private dialogShownAt = 0;
  /** "Back" buttons of all screens that are open. */
  private readonly backButtons = new Set<BackButton>();
  private touchedBackButton?: BackButton = undefined;
  private timer?: ReturnType<typeof setTimeout>;

  constructor() {
    makeAutoObservable<this, 'latestTap' | 'browserTouch' | 'backButtons' | 'touchedBackButton' | 'timer'>(
      this,
      {
        latestTap: observableRef,
        browserTouch: observableRef,
        backButtons: false,
        touchedBackButton: false,
        timer: false,
      },
      { autoBind: true },
    );
  }

  /**
   * Area to cover, so that taps don't reach the content. It doesn't change during a touch in a browser. The browser would
   * end a press on a button that is covered, and wouldn't report the end of a touch on a cover that has disappeared.
   */
  get coveredArea(): Area | undefined {
    if (this.browserTouch) return this.browserTouch.coveredArea;
    return this.isActive ? this.latestTap?.area : undefined;
  }

  /**
   * Call this when content appears, disappears or moves. If it is animated, pass the duration in ms. The app then also
   * ignores repeated taps while the content moves.
   */
  protectNewContent(durationMs = 0) {
    if (!this.latestTap) return;
    this.isActive = true;
    this.changeEndsAt = Math.max(this.changeEndsAt, Date.now() + durationMs + DRAWING_MS);
    this.restartTimer();
  }

  /** Call this when the user starts to wait for a response. Returns a function to call when the wait ends. */
  startWait() {
    this.waits += 1;
    return this.endWait;
  }

  private endWait() {
    this.waits -= 1;
  }

  private get isWaiting() {
    return this.waits > 0;
  }

  /** Call this for each touch. Returns true if the app must ignore the touch. */
  handleTouch(place: Place): boolean {
    if (this.isElsewhere(place)) this.forgetLatestTap();
    this.isTapIgnored = this.isActive;
    const { isActive, isWaiting, latestTap } = this;
    const isBackRepeated = isActive && !isWaiting && latestTap?.on === 'backButton';
    this.touchedBackButton = isBackRepeated ? this.findBackButton() : undefined;
    const wasRepeatedDuringWait = isWaiting || (isActive && latestTap?.wasRepeatedDuringWait);
    // The exact place of the press in the dialog is unknown. If ignored taps prolonged the protection of its large area,
    // the app would ignore too many of them.
    if (isActive && latestTap?.on === 'systemDialog') {
      this.latestTap = { ...latestTap, wasRepeatedDuringWait };
      return true;
    }
    this.latestTap = {
      area: areaAround(place),
      on: this.touchedBackButton ? 'backButton' : 'page',
      wasRepeatedDuringWait,
    };
    if (isActive) this.restartTimer();
    return isActive;
  }

  /** Call this when a finger moves. If it moves far enough, the user is scrolling, so the touch was no tap. */
  handleMove(place: Place) {
    if (this.isElsewhere(place)) this.forgetLatestTap();
  }

  /** Call this when a touch is cancelled, because the user is scrolling. */
  handleCancel() {
    this.forgetLatestTap();
  }

  startBrowserTouch() {
    this.browserTouch = { coveredArea: this.coveredArea };
    this.isTapIgnored = false;
  }

  endBrowserTouch() {
    this.browserTouch = undefined;
  }

  /**
   * Call this for each click in a browser. Returns true if the app must ignore the click. The next click counts again,
   * because it may come from the keyboard, without a touch.
   */
  handleBrowserClick(): boolean {
    const isIgnored = this.isTapIgnored;
    this.isTapIgnored = false;
    return isIgnored;
  }

  /** Call this when an ignored touch ends. Goes back if the user has pressed "Back" again. */
  handleRelease() {
    this.touchedBackButton?.press();
    this.touchedBackButton = undefined;
  }

  /**
   * Registers the "Back" button of a screen, and returns a function that removes it. A user who presses "Back" several
   * times knows what the next press does. It therefore counts at once, even while the previous screen is still closing.
   */
  addBackButton(button: BackButton) {
    this.backButtons.add(button);
    return () => void this.backButtons.delete(button);
  }

  /** Call this after `handleTouch` if the touch is on a "Back" button. */
  handleBackTouch() {
    if (this.latestTap) this.latestTap = { ...this.latestTap, on: 'backButton' };
  }

  /** Call this when a system dialog appears. */
  handleDialogShown() {
    this.dialogShownAt = Date.now();
  }

  /**
   * Call this when the user presses a button of a system dialog. Returns false if the user can't have read the dialog
   * yet. The app must then show it again.
   */
  acceptDialogPress(): boolean {
    if (Date.now() - this.dialogShownAt < READING_MS) return false;
    this.dialogShownAt = Date.now(); // Another dialog may appear from behind the closed one.
    this.forgetLatestTap();
    this.latestTap = { area: getDialogArea(), on: 'systemDialog' };
    this.protectNewContent();
    return true;
  }

  private isElsewhere(place: Place) {
    return Boolean(this.latestTap && !contains(this.latestTap.area, place));
  }

  private findBackButton() {
    return [...this.backButtons].find((button) => button.isFocused());
  }

  private restartTimer() {
    clearTimeout(this.timer);
    const delay = Math.max(0, this.changeEndsAt - Date.now());
    const pause = this.latestTap?.wasRepeatedDuringWait ? READING_AFTER_WAIT_MS : READING_MS;
    this.timer = setTimeout(this.endProtection, delay + pause);
  }

  private endProtection() {
    this.isActive = false;
    this.changeEndsAt = 0;
    if (this.latestTap && !this.isWaiting)
      this.latestTap = { ...this.latestTap, wasRepeatedDuringWait: false };
  }

  private forgetLatestTap() {
    clearTimeout(this.timer);
    this.changeEndsAt = 0;
    this.isActive = false;
    this.latestTap = undefined;
  }
}

export const touchGuard = new TouchGuard();
