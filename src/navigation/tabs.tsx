/*
 * Builds the bottom tab navigator from the routes that `getRoutes` lists as tabs. The app's own
 * tab bar replaces the library's, and the tabs have no library header.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { BottomNavTabs } from '@/shell/bottom_nav_tabs/bottom_nav_tabs';
import { getRoutes } from './places';
import type { RouteParams } from './routes/route_params';
import { getScreen } from './screens';

const Tab = createBottomTabNavigator<RouteParams>();

export const Tabs = () => (
  <Tab.Navigator screenOptions={{ headerShown: false }} tabBar={(props) => <BottomNavTabs {...props} />}>
    {getRoutes('tab').map((name) => (
      <Tab.Screen key={name} name={name} component={getScreen(name)} />
    ))}
  </Tab.Navigator>
);
