import { WithdrawConfigType } from '@/api/enums/funding';
import { SCREENS_CONFIG } from '@/config/screens_config';
import type { DepositProviderConfig, ProductConfig, WithdrawProviderConfig } from '@/config/web_config';
import type { AuthStore } from '@/stores/auth_store';
import { AppScope } from '@/stores/scopes';
import { askForTwoFactor } from './ask_for_two_factor';

const { SEND_RECEIVE } = SCREENS_CONFIG.WALLETS;
const { SETTINGS } = SCREENS_CONFIG.SETTINGS;

/** Which way a crypto-asset goes, with its tab on the screen behind it. */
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

type Network = DepositProviderConfig | WithdrawProviderConfig;
type Networks = Partial<Pick<ProductConfig, 'depositConfigs' | 'withdrawConfigs'>>;

/** The networks that a product can take, suspended ones included. */
export function networksOf(product: Networks, way: Funds.Receive): DepositProviderConfig[];
export function networksOf(product: Networks, way: Funds.Send): WithdrawProviderConfig[];
export function networksOf(product: Networks, way: Funds): Network[];
export function networksOf({ depositConfigs = [], withdrawConfigs = [] }: Networks, way: Funds): Network[] {
  const outside = withdrawConfigs.filter(({ type }) => type === WithdrawConfigType.ToExternalWallet);
  return (way === Funds.Receive ? depositConfigs : outside).filter(({ disabled }) => !disabled);
}

/** What comes after the press: a refusal, a choice among several networks, or the only one there is. */
export function networkGate(product: Networks, way: Funds, isAllowed: boolean) {
  const [first, ...others] = networksOf(product, way);
  if (!isAllowed || !first) return 'denied';
  return others.length ? 'choose' : first.accountProviderId;
}

/** Any screen's `navigation` will do. */
type Opener = {
  navigate(screen: typeof SETTINGS): void;
  navigate(screen: typeof SEND_RECEIVE, params: object): void;
};

/** Leads to sending or receiving; both need two-factor codes. */
export function openFunds(
  { is2FARequired }: Pick<AuthStore, 'is2FARequired'>,
  navigation: Opener,
  way: Funds,
  asset: { symbol: string; balance: number; providerId: number },
) {
  const { symbol: active, balance, providerId } = asset;
  if (!is2FARequired) askForTwoFactor(WHY_CODES[way], navigation);
  else navigation.navigate(SEND_RECEIVE, { active, activeTabIndex: way, balance, providerId });
}
