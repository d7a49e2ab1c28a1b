import type { StackNavigationProp } from '@react-navigation/stack';
import { askForTwoFactor } from '@/actions/gates/ask_for_two_factor';
import { mayUse } from '@/actions/gates/may_use';
import { SCREENS_CONFIG } from '@/config/screens_config';
import type { RouteParams } from '@/navigation/routes/route_params';
import type { AppStore } from '@/stores/app_store';
import { AppScope } from '@/stores/scopes';
import { BigNumber } from '@/utils/decimal';
import type { WalletCardData } from './get_wallets';

const { SEND_RECEIVE, WALLET_CURRENCY } = SCREENS_CONFIG.WALLETS;

/**
 * Opens the wallet page of a product. Private products have no wallet page. For them, opens the send screen, or
 * explains that the user may not withdraw or must first set up two-factor codes.
 */
export function openWallet(
  appStore: AppStore,
  navigation: Pick<StackNavigationProp<RouteParams>, 'navigate'>,
  wallet: WalletCardData,
) {
  const { symbol, amount = 0, hold = 0 } = wallet;
  if (!wallet.isPrivate) return navigation.navigate(WALLET_CURRENCY, { wallet });
  if (!mayUse(appStore, AppScope.CryptoWithdraw)) return;
  if (!appStore.authStore.is2FARequired) {
    askForTwoFactor('wallets:access_with_2fa_funds', navigation);
  } else {
    const balance = new BigNumber(amount).minus(hold).toNumber();
    navigation.navigate(SEND_RECEIVE, { active: symbol, activeTabIndex: 1, balance });
  }
}
