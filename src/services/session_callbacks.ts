import type { EnginePosition } from './trading/engine_position';

/**
 * Functions with which the transports report to the stores. The root store provides them, because transports don't
 * import stores.
 */
export interface SessionCallbacks {
  /**
   * The engine or the back end has ended the session. If it refused the user's token, `isDenied` is true and the user
   * is informed.
   */
  signedOut(isDenied?: boolean): void;
  /** Returns a different number for each sign-in, and 0 while nobody is signed in. */
  currentSignIn(): number;
  /** An engine session has started or ended. */
  sessionChanged(isUp: boolean): void;
  /** The engine has reported a new balance. */
  positionChanged(position: EnginePosition): void;
}
