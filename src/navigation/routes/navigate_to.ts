import { createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { RouteArguments, RouteParams } from './route_params';

export const navigatorRef = createNavigationContainerRef<RouteParams>();

/** Opens a screen from code outside of components. Does nothing if no navigator is mounted. */
export function navigateTo<Name extends keyof RouteParams>(...[name, params]: RouteArguments<Name>) {
  if (navigatorRef.isReady()) navigatorRef.dispatch(StackActions.push(name, params));
}
