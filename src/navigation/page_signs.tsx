import { useNavigationState, useRoute } from '@react-navigation/native';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useLightSigns } from '@/platform/status_bar';

const { AUTH, MARKETS, SETTINGS } = SCREENS_CONFIG;

const DARK_PAGES: readonly string[] = [
  AUTH.START,
  AUTH.VERIFY_IDENTITY,
  MARKETS.ADVANCED_TRADING,
  MARKETS.SET_ORDER,
  SETTINGS.ADD_TRUSTED_CONTACT,
];

/**
 * Keeps the status bar's signs readable on the page that is in front, also above a card that has risen over it. It goes
 * with its page when that fails to draw: what stands there then is white.
 */
export function PageSigns() {
  const { key, name } = useRoute();
  const isInFront = useNavigationState(({ routes, index }) => routes[index]?.key === key);
  useLightSigns(isInFront && DARK_PAGES.includes(name));
  return null;
}
