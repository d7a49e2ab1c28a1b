import type { ComponentType } from 'react';
import { Start } from '@/containers/auth/start/start';
import { guarded } from './guarded';
import type { LaterName } from './later_screens';
import { lazyScreen } from './lazy_screen';

/**
 * Loads the module that imports all screens except the first one. The code of a screen only runs when the screen is
 * opened.
 */
export const loadLaterScreens = () => import('./later_screens');

const screens: { [name in LaterName | 'Start']?: ComponentType } = {};

/**
 * Returns the component of a route. Always returns the same component for the same route, because React would otherwise
 * discard the screen's state.
 */
export function getScreen(name: LaterName | 'Start'): ComponentType {
  screens[name] ??= guarded(
    name === 'Start' ? Start : lazyScreen(async () => (await loadLaterScreens()).laterScreens[name]()),
  );
  return screens[name];
}
