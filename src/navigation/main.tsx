import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { routesAt } from './places';
import { returnToRoute } from './return_to_route';
import type { RouteParams } from './routes/route_params';
import { screenOf } from './screens';
import { shielded } from './shielded';
import { Tabs } from './tabs';
import { pages, useTransitions } from './transitions';

const Stack = createStackNavigator<RouteParams>();

const OPTIONS: { [name in keyof RouteParams]?: StackNavigationOptions } = {
  PolicyDisclaimer: { gestureEnabled: false }, // users leave it only by agreeing or with its own back button
};

/** The tabs, and the pages that slide in over them. */
export const Main = () => (
  <Stack.Navigator
    UNSTABLE_router={returnToRoute}
    initialRouteName="Tabs"
    screenLayout={shielded}
    screenOptions={useTransitions(pages)}
  >
    <Stack.Screen name="Tabs" component={Tabs} />
    {routesAt('page').map((name) => (
      <Stack.Screen key={name} name={name} component={screenOf(name)} options={OPTIONS[name]} />
    ))}
  </Stack.Navigator>
);
