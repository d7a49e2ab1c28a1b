/*
 * Nests two stack navigators: the outer one shows modal cards, and its first screen holds the
 * inner one with the full pages. Whether someone has signed in on this phone is read in the outer
 * navigator and passed down as a route parameter. There it picks the first page and sets
 * `disableBackButton` on the sign-in page.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useState } from 'react';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useStores } from '@/stores/context';
import { getRoutes } from './places';
import { returnToRoute } from './return_to_route';
import type { RouteParams } from './routes/route_params';
import { getScreen } from './screens';
import { shielded } from './shielded';
import { defaultNavigationOptions, modalCards, useTransitions } from './transitions';

const { AUTH } = SCREENS_CONFIG;
const Stack = createStackNavigator<RouteParams>();

/** Navigator for signed-out users. It starts with the sign-in page if a user has signed in on this phone before. */
function Registration() {
  const { wasLoggedIn } = useRoute<RouteProp<RouteParams, 'Registration'>>().params;
  return (
    <Stack.Navigator
      UNSTABLE_router={returnToRoute}
      initialRouteName={wasLoggedIn ? AUTH.SIGN_IN : AUTH.START}
      screenLayout={shielded}
      screenOptions={useTransitions(defaultNavigationOptions)}
    >
      {getRoutes('signed_out_page').map((name) => (
        <Stack.Screen
          key={name}
          name={name}
          component={getScreen(name)}
          initialParams={name === AUTH.SIGN_IN ? { disableBackButton: wasLoggedIn } : undefined}
        />
      ))}
    </Stack.Navigator>
  );
}

export function SignedOut() {
  const { authStore } = useStores();
  // The state keeps the value of the first render. A user name that is stored while this navigator
  // is mounted therefore doesn't change which page counts as the first one.
  const [wasLoggedIn] = useState(authStore.userName !== '');
  return (
    <Stack.Navigator UNSTABLE_router={returnToRoute} screenOptions={useTransitions(modalCards)}>
      <Stack.Screen name={AUTH.REGISTRATION} component={Registration} initialParams={{ wasLoggedIn }} />
      {getRoutes('signed_out_card').map((name) => (
        <Stack.Screen key={name} name={name} component={getScreen(name)} />
      ))}
    </Stack.Navigator>
  );
}
