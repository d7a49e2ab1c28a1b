/** "denied" may still be asked for; "blocked" can only be changed in the phone's settings. */
export type Permission = 'granted' | 'denied' | 'blocked' | 'unavailable';

export function readPermission(answer: { granted: boolean; canAskAgain: boolean }): Permission {
  if (answer.granted) return 'granted';
  return answer.canAskAgain ? 'denied' : 'blocked';
}
