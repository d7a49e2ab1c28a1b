import type { ComponentType } from 'react';
import { Start } from '@/containers/auth/start/start';
import type { LaterName } from './later_screens';
import { lazyScreen } from './lazy_screen';

/** Brings their code; none of it runs yet. */
export const loadLaterScreens = () => import('./later_screens');

const later: { [name in LaterName]?: ComponentType } = {};

/** The screen behind a route, the same component each time. */
export function screenOf(name: LaterName | 'Start'): ComponentType {
  if (name === 'Start') return Start;
  later[name] ??= lazyScreen(async () => (await loadLaterScreens()).laterScreens[name]());
  return later[name];
}
