import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { getRoutes } from './places';
import { returnToRoute } from './return_to_route';
import type { RouteParams } from './routes/route_params';
import { getScreen } from './screens';
import { shielded } from './shielded';
import { Tabs } from './tabs';
import { pages, useTransitions } from './transitions';

const Stack = createStackNavigator<RouteParams>();

const OPTIONS: { [name in keyof RouteParams]?: StackNavigationOptions } = {
  // Disable swiping back, so that the user can close the policies page only with the page's own buttons.
  PolicyDisclaimer: { gestureEnabled: false },
};

/** Navigator for the tabs, and for the pages that slide in over them. */
export const Main = () => (
  <Stack.Navigator
    UNSTABLE_router={returnToRoute}
    initialRouteName="Tabs"
    screenLayout={shielded}
    screenOptions={useTransitions(pages)}
  >
    <Stack.Screen name="Tabs" component={Tabs} />
    {getRoutes('page').map((name) => (
      <Stack.Screen key={name} name={name} component={getScreen(name)} options={OPTIONS[name]} />
    ))}
  </Stack.Navigator>
);
