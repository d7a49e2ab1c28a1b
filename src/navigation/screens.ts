import type { ComponentType } from 'react';
import { Start } from '@/containers/auth/start/start';
import { guarded } from './guarded';
import type { LaterName } from './later_screens';
import { lazyScreen } from './lazy_screen';

/**
 * Loads the module that contains all screens except the first one. In browsers, this downloads the code of these
 * screens. However, the code of a screen only runs once the user opens the screen.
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
