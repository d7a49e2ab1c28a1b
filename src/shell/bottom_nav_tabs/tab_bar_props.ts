import type { StackNavigationProp } from '@react-navigation/stack';
import type { RouteParams } from '@/navigation/routes/route_params';

/** What the tab navigator gives its bar. */
export type TabBarProps = {
  state: { index: number; routes: readonly { name: string }[] };
  navigation: Pick<StackNavigationProp<RouteParams>, 'navigate'>;
};
