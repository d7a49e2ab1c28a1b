import type { EnginePosition } from './trading/engine_position';

/**
 * Functions that the REST and engine clients call to inform the stores. The root store provides them, because the
 * clients don't import stores.
 */
export interface SessionCallbacks {
  /**
   * Called when the engine or the back end has ended the session. `isDenied` is true if the user's token was refused.
   * The app then informs the user.
   */
  signedOut(isDenied?: boolean): void;
  /** Returns a different number for each sign-in, and 0 while nobody is signed in. */
  currentSignIn(): number;
  /** Called when an engine session has started or ended. */
  sessionChanged(isUp: boolean): void;
  /** Called when the engine has reported a new balance. */
  positionChanged(position: EnginePosition): void;
}
