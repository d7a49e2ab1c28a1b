import type { EnginePosition } from './trading/engine_position';

/** What the transports report. They know no store: the root store gives them these at start. */
export interface SessionCallbacks {
  /** The engine or the back end has ended the session. Whoever was denied theirs hears so. */
  signedOut(isDenied?: boolean): void;
  /** Another number for each sign-in; 0 while nobody is signed in. */
  currentSignIn(): number;
  /** An engine session stands on the gateway, or no longer does. */
  socketSession(isUp: boolean): void;
  /** The engine reports a new balance. */
  positionChanged(position: EnginePosition): void;
}
