import { createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { RouteArguments, RouteParams } from './route_params';

export const navigatorRef = createNavigationContainerRef<RouteParams>();

/** Pushes a route from outside the screens; without a mounted navigator nothing happens. */
export function navigateTo<Name extends keyof RouteParams>(...[name, params]: RouteArguments<Name>) {
  if (navigatorRef.isReady()) navigatorRef.dispatch(StackActions.push(name, params));
}
