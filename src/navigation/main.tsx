import { createStackNavigator } from '@react-navigation/stack';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { returnToRoute } from './return_to_route';
import type { RouteParams } from './routes/route_params';
import { screenOf } from './screens';
import { shielded } from './shielded';
import { Tabs } from './tabs';
import { pages, useTransitions } from './transitions';

const { MARKETS, WALLETS, STAKING, SETTINGS, AUTH } = SCREENS_CONFIG;
const Stack = createStackNavigator<RouteParams>();

const PAGES = [
  WALLETS.WITHDRAW_ENTERING,
  SETTINGS.ALERTS,
  SETTINGS.CONTACTS,
  WALLETS.SEND_RECEIVE,
  WALLETS.DYNAMIC_POLICY,
  WALLETS.QR_SCANNER,
  WALLETS.RECURRING_PURCHASE,
  SETTINGS.RECURRING_HISTORY,
  WALLETS.DEPOSIT_ENTERING,
  WALLETS.DEPOSIT_CONFIRMATION,
  WALLETS.WITHDRAW_CONFIRMATION,
  SETTINGS.DISPLAY_CURRENCY,
  SETTINGS.NOTIFICATION_SETTINGS,
  SETTINGS.SECURITY_ALERTS,
  SETTINGS.CHANGE_PASSWORD,
  MARKETS.ADVANCED_TRADING,
  MARKETS.SET_ORDER,
  WALLETS.WALLET_CURRENCY,
  STAKING.WALLET_STAKING,
  AUTH.VERIFY_IDENTITY,
  AUTH.SUCCESS_IDENTITY,
  SETTINGS.SWITCH_ACCOUNTS,
  SETTINGS.PERSONAL_INFORMATION,
  STAKING.QUESTIONNAIRE,
  SETTINGS.ADD_TRUSTED_CONTACT,
  SETTINGS.TRUSTED_CONTACT,
];

/** The tabs, and the pages that slide in over them. */
export const Main = () => (
  <Stack.Navigator
    UNSTABLE_router={returnToRoute}
    initialRouteName="Tabs"
    screenLayout={shielded}
    screenOptions={useTransitions(pages)}
  >
    <Stack.Screen name="Tabs" component={Tabs} />
    {PAGES.map((name) => (
      <Stack.Screen key={name} name={name} component={screenOf(name)} />
    ))}
    <Stack.Screen
      name={AUTH.POLICY_DISCLAIMER}
      component={screenOf(AUTH.POLICY_DISCLAIMER)}
      options={{ gestureEnabled: false }} // it is left by its own controls alone
    />
  </Stack.Navigator>
);
