/**
 * If a permission is "denied", the app may still request it. If it is "blocked", only the user can grant it, in the
 * phone's settings.
 */
export type Permission = 'granted' | 'denied' | 'blocked' | 'unavailable';

export function parsePermission(answer: { granted: boolean; canAskAgain: boolean }): Permission {
  if (answer.granted) return 'granted';
  return answer.canAskAgain ? 'denied' : 'blocked';
}
