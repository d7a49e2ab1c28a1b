import { AppState } from 'react-native';

export type AppStateName = 'active' | 'background' | 'inactive';

/**
 * Treats an unknown state as "active". The state can be unknown while the app starts, and a starting app is in the
 * foreground.
 */
const read = (state: string | null): AppStateName =>
  state === 'background' || state === 'inactive' ? state : 'active';

export const getAppState = (): AppStateName => read(AppState.currentState);

/**
 * Calls the listener whenever the app moves between foreground and background. Returns a function that removes the
 * listener.
 */
export function onAppState(listener: (state: AppStateName) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => listener(read(state)));
  return () => subscription.remove();
}
