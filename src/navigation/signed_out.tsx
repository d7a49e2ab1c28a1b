import { type RouteProp, useRoute } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useState } from 'react';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useStores } from '@/stores/context';
import { returnToRoute } from './return_to_route';
import type { RouteParams } from './routes/route_params';
import { screenOf } from './screens';
import { shielded } from './shielded';
import { defaultNavigationOptions, modalCards, useTransitions } from './transitions';

const { AUTH } = SCREENS_CONFIG;
const Stack = createStackNavigator<RouteParams>();

const PAGES = [
  AUTH.SIGN_IN_BIOMETRICS,
  AUTH.SIGN_UP,
  AUTH.VERIFY_EMAIL,
  AUTH.FORGOT_PASSWORD,
  AUTH.PIN,
  AUTH.START,
  AUTH.RECEIVE_MAIL,
  AUTH.PHONE_NUMBER,
  AUTH.VERIFICATION_CODE,
];

/** Whoever has signed in on this phone before starts at the sign-in. */
function Registration() {
  const { wasLoggedIn } = useRoute<RouteProp<RouteParams, 'Registration'>>().params;
  return (
    <Stack.Navigator
      UNSTABLE_router={returnToRoute}
      initialRouteName={wasLoggedIn ? AUTH.SIGN_IN : AUTH.START}
      screenLayout={shielded}
      screenOptions={useTransitions(defaultNavigationOptions)}
    >
      {PAGES.map((name) => (
        <Stack.Screen key={name} name={name} component={screenOf(name)} />
      ))}
      <Stack.Screen
        name={AUTH.SIGN_IN}
        component={screenOf(AUTH.SIGN_IN)}
        initialParams={{ disableBackButton: wasLoggedIn }}
      />
    </Stack.Navigator>
  );
}

export function SignedOut() {
  const { authStore } = useStores();
  const [wasLoggedIn] = useState(authStore.userName !== '');
  return (
    <Stack.Navigator UNSTABLE_router={returnToRoute} screenOptions={useTransitions(modalCards)}>
      <Stack.Screen name={AUTH.REGISTRATION} component={Registration} initialParams={{ wasLoggedIn }} />
      <Stack.Screen name={AUTH.START_PRIVACY} component={screenOf(AUTH.START_PRIVACY)} />
    </Stack.Navigator>
  );
}
