import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { BottomNavTabs } from '@/shell/bottom_nav_tabs/bottom_nav_tabs';
import type { RouteParams } from './routes/route_params';
import { screenOf } from './screens';

const { MARKETS, WALLETS, STAKING, SETTINGS } = SCREENS_CONFIG;
const Tab = createBottomTabNavigator<RouteParams>();

const TABS = [MARKETS.MARKETS, WALLETS.WALLETS, STAKING.STAKING, SETTINGS.SETTINGS];

export const Tabs = () => (
  <Tab.Navigator screenOptions={{ headerShown: false }} tabBar={(props) => <BottomNavTabs {...props} />}>
    {TABS.map((name) => (
      <Tab.Screen key={name} name={name} component={screenOf(name)} />
    ))}
  </Tab.Navigator>
);
