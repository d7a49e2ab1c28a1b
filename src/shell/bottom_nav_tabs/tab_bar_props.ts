import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import type { RouteParams } from '@/navigation/routes/route_params';

/** Properties that the tab navigator passes to the tab bar. */
export type TabBarProps = {
  state: { index: number; routes: readonly { name: string }[] };
  navigation: Pick<BottomTabNavigationProp<RouteParams>, 'navigate' | 'jumpTo'>;
};
