import { WithdrawConfigType } from '@/api/enums/funding';
import { SCREENS_CONFIG } from '@/config/screens_config';
import type {
  DepositProviderConfig,
  ProductConfig,
  ProviderConfig,
  WithdrawProviderConfig,
} from '@/config/web_config';
import type { AuthStore } from '@/stores/auth_store';
import { AppScope } from '@/stores/scopes';
import { askForTwoFactor } from './ask_for_two_factor';

const { SEND_RECEIVE } = SCREENS_CONFIG.WALLETS;
const { SETTINGS } = SCREENS_CONFIG.SETTINGS;

/** Direction of a crypto transfer. The value is the index of its tab on the transfer screen. */
export enum Funds {
  Receive = 0,
  Send = 1,
}

export const FUNDS_SCOPES = {
  [Funds.Receive]: AppScope.Deposit,
  [Funds.Send]: AppScope.CryptoWithdraw,
} as const;

const WHY_CODES = {
  [Funds.Receive]: 'wallets:access_with_2fa_funds_receive',
  [Funds.Send]: 'wallets:access_with_2fa_funds',
} as const;

type Networks = Partial<Pick<ProductConfig, 'depositConfigs' | 'withdrawConfigs'>>;

/**
 * Returns the networks over which a product can be received or sent. Includes suspended networks, but not disabled
 * ones.
 */
export function getNetworks(product: Networks, direction: Funds.Receive): DepositProviderConfig[];
export function getNetworks(product: Networks, direction: Funds.Send): WithdrawProviderConfig[];
export function getNetworks(product: Networks, direction: Funds): ProviderConfig[];
export function getNetworks(
  { depositConfigs = [], withdrawConfigs = [] }: Networks,
  direction: Funds,
): ProviderConfig[] {
  const outside = withdrawConfigs.filter(({ type }) => type === WithdrawConfigType.ToExternalWallet);
  return (direction === Funds.Receive ? depositConfigs : outside).filter(({ disabled }) => !disabled);
}

/**
 * Returns the id of the only available network, "choose" if there are several, or "denied" if there is none or the user
 * lacks the permission.
 */
export function resolveNetwork(product: Networks, direction: Funds, isAllowed: boolean) {
  const [first, ...others] = getNetworks(product, direction);
  if (!isAllowed || !first) return 'denied';
  return others.length ? 'choose' : first.accountProviderId;
}

/** The part of a screen's `navigation` that `openFunds` needs. */
type Navigation = {
  navigate(screen: typeof SETTINGS): void;
  navigate(screen: typeof SEND_RECEIVE, params: object): void;
};

/** Opens the screen for receiving or sending a crypto-asset. Both require two-factor codes. */
export function openFunds(
  { is2FARequired }: Pick<AuthStore, 'is2FARequired'>,
  navigation: Navigation,
  direction: Funds,
  asset: { symbol: string; balance?: number; providerId: number },
) {
  const { symbol: active, balance, providerId } = asset;
  if (!is2FARequired) askForTwoFactor(WHY_CODES[direction], navigation);
  else navigation.navigate(SEND_RECEIVE, { active, activeTabIndex: direction, balance, providerId });
}
