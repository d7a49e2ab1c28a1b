import { useNavigationState, useRoute } from '@react-navigation/native';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useLightStatusBarIcons } from '@/platform/status_bar';

const { AUTH, MARKETS, SETTINGS } = SCREENS_CONFIG;

const DARK_PAGES: readonly string[] = [
  AUTH.START,
  AUTH.VERIFY_IDENTITY,
  MARKETS.ADVANCED_TRADING,
  MARKETS.SET_ORDER,
  SETTINGS.ADD_TRUSTED_CONTACT,
];

/**
 * Makes the status bar icons light on dark pages. The icons stay light while a modal page is open, because modal pages
 * start below the status bar.
 */
export function PageStatusBarIcons() {
  const { key, name } = useRoute();
  const isInFront = useNavigationState(({ routes, index }) => routes[index]?.key === key);
  useLightStatusBarIcons(isInFront && DARK_PAGES.includes(name));
  return null;
}
