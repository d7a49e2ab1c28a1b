import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { Main } from './main';
import { getRoutes } from './places';
import { returnToRoute } from './return_to_route';
import type { RouteParams } from './routes/route_params';
import { getScreen } from './screens';
import { shielded } from './shielded';
import { modalCards, useTransitions } from './transitions';

const Stack = createStackNavigator<RouteParams>();

const OPTIONS: { [name in keyof RouteParams]?: StackNavigationOptions } = {
  // The order page can be pulled down only near its top, because swipes that start further down scroll a list.
  AdvancedOrder: { gestureResponseDistance: 100 },
};

/** Navigator for signed-in users: the pages, and the modal pages that slide up over them. */
export const SignedIn = () => (
  <Stack.Navigator
    UNSTABLE_router={returnToRoute}
    initialRouteName="Main"
    screenLayout={shielded}
    screenOptions={useTransitions(modalCards)}
  >
    <Stack.Screen name="Main" component={Main} options={{ animation: 'none' }} />
    {getRoutes('card').map((name) => (
      <Stack.Screen key={name} name={name} component={getScreen(name)} options={OPTIONS[name]} />
    ))}
  </Stack.Navigator>
);
