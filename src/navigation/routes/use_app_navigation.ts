import { useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import type { RouteParams } from './route_params';

/** The navigation of the screen that a component stands in; wrong names and parameters don't compile. */
export const useAppNavigation = () => useNavigation<StackNavigationProp<RouteParams>>();
