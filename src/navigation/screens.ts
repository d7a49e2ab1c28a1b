import type { ComponentType } from 'react';
import { Start } from '@/containers/auth/start/start';
import { guarded } from './guarded';
import type { LaterName } from './later_screens';
import { lazyScreen } from './lazy_screen';

/** Brings their code; none of it runs yet. */
export const loadLaterScreens = () => import('./later_screens');

const screens: { [name in LaterName | 'Start']?: ComponentType } = {};

/** The screen behind a route, the same component each time. */
export function screenOf(name: LaterName | 'Start'): ComponentType {
  screens[name] ??= guarded(
    name === 'Start' ? Start : lazyScreen(async () => (await loadLaterScreens()).laterScreens[name]()),
  );
  return screens[name];
}
