import { AppState } from 'react-native';

export type AppStateName = 'active' | 'background' | 'inactive';

// A phone may not know at the very start; an app that starts is in front.
const read = (state: string | null): AppStateName =>
  state === 'background' || state === 'inactive' ? state : 'active';

export const getAppState = (): AppStateName => read(AppState.currentState);

/** Reports every change. Returns its release. */
export function onAppState(listener: (state: AppStateName) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => listener(read(state)));
  return () => subscription.remove();
}
