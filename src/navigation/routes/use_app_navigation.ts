import { useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import type { RouteParams } from './route_params';

/** Returns the navigation of the current screen. Wrong route names and parameters don't compile. */
export const useAppNavigation = () => useNavigation<StackNavigationProp<RouteParams>>();
