import { createStackNavigator } from '@react-navigation/stack';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { Main } from './main';
import { returnToRoute } from './return_to_route';
import type { RouteParams } from './routes/route_params';
import { screenOf } from './screens';
import { shielded } from './shielded';
import { modalCards, useTransitions } from './transitions';

const { MARKETS, WALLETS, STAKING, SETTINGS, AUTH } = SCREENS_CONFIG;
const Stack = createStackNavigator<RouteParams>();

const CARDS = [
  STAKING.REWARD_HISTORY,
  MARKETS.SIMPLE_TRADING,
  STAKING.REDEEM_SUCCESS,
  STAKING.CHOOSE_REDEEM_POLICY,
  STAKING.REDEEM_DISCLAIMER,
  STAKING.STAKING_SUCCESS,
  STAKING.REDEEM_CONFIRMATION,
  STAKING.PLAN_SELECTION,
  STAKING.ADD_FUNDS_STAKING,
  STAKING.REDEEM_FUNDS,
  SETTINGS.INVITE,
  SETTINGS.SEND_GIFT,
  SETTINGS.SET_ALERT,
  SETTINGS.ANNUAL_REVIEW,
  WALLETS.CONVERT,
  AUTH.AGREE_WITHDRAWAL,
  WALLETS.ADD_BANK,
  MARKETS.SET_ORDER_DEMO,
];

/** The pages of a signed-in person, and the cards that rise above them. */
export const SignedIn = () => (
  <Stack.Navigator
    UNSTABLE_router={returnToRoute}
    initialRouteName="Main"
    screenLayout={shielded}
    screenOptions={useTransitions(modalCards)}
  >
    <Stack.Screen name="Main" component={Main} options={{ animation: 'none' }} />
    {CARDS.map((name) => (
      <Stack.Screen key={name} name={name} component={screenOf(name)} />
    ))}
    <Stack.Screen
      name={MARKETS.ADVANCED_ORDER}
      component={screenOf(MARKETS.ADVANCED_ORDER)}
      options={{ gestureResponseDistance: 100 }} // its lists scroll below that
    />
  </Stack.Navigator>
);
