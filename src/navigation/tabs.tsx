import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { BottomNavTabs } from '@/shell/bottom_nav_tabs/bottom_nav_tabs';
import { routesAt } from './places';
import type { RouteParams } from './routes/route_params';
import { screenOf } from './screens';

const Tab = createBottomTabNavigator<RouteParams>();

export const Tabs = () => (
  <Tab.Navigator screenOptions={{ headerShown: false }} tabBar={(props) => <BottomNavTabs {...props} />}>
    {routesAt('tab').map((name) => (
      <Tab.Screen key={name} name={name} component={screenOf(name)} />
    ))}
  </Tab.Navigator>
);
