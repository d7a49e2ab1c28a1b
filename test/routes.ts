import type { RouteName, RouteParams } from '@/navigation/routes/route_params';

const BTC = 1;
const ETH = 2;
/** Id of the Canadian dollar on the local exchange. */
export const CAD = 5;
const nothing = () => undefined;
const stake = { productId: ETH, subscriptionId: 1, accountId: 1001, amount: '1.25' };
const plan = { apy: '3.15', payoutFrequency: 'WEEKLY', productId: ETH } as const;
const flexible = {
  id: 1,
  type: 'FLEXIBLE',
  apy: '4.40',
  payoutFrequency: 'DAILY',
  minStakeAmount: '0.01',
  redeem: 'None',
  isPoolClosed: false,
} as const;

/**
 * Name of the route that contains a nested navigator. Opening this route shows the navigator's first screen, which is a
 * route with a different name.
 */
export const NAVIGATOR = 'Registration';

/** All routes that signed-out users can open, with parameters for each. */
export const SIGNED_OUT = {
  Registration: { wasLoggedIn: false },
  Start: undefined,
  StartPrivacy: undefined,
  SignUp: undefined,
  VerifyEmail: { userName: 'lucas', password: 'Maple2027!', email: 'lucas@example.com' },
  SignIn: undefined,
  SignInBiometrics: { userName: 'olivia' },
  VerificationCode: undefined,
  ForgotPassword: undefined,
  Pin: undefined,
  ReceiveMail: undefined,
  PhoneNumber: undefined,
} satisfies Partial<RouteParams>;

/** All routes that signed-in users can open, with parameters for each. */
export const SIGNED_IN: Omit<Pick<RouteParams, RouteName>, keyof typeof SIGNED_OUT> = {
  Markets: undefined,
  AdvancedTrading: { instrumentId: 1 },
  SimpleTrading: { active: 'BTC', isModalType: true },
  AdvancedOrder: { instrumentId: 1 },
  SetOrder: { instrumentId: 1, side: 0 },
  SetOrderDemo: undefined,
  Wallets: undefined,
  WalletCurrency: { wallet: { productId: BTC } },
  WithdrawEntering: undefined,
  DepositEntering: { productId: CAD },
  DepositConfirmation: { value: 100, product: { productId: CAD, symbol: 'CAD' } as never },
  WithdrawConfirmation: { value: 100, fee: 25 },
  SendReceive: { active: 'BTC', activeTabIndex: 0 },
  QRScanner: { onReceiveAddress: nothing },
  RecurringPurchase: { productId: BTC },
  DynamicPolicyDisclaimer: { policyData: { group: 'STAKING_OPT_IN', identifier: ETH }, action: nothing },
  Convert: undefined,
  AddBank: { callback: nothing },
  Staking: undefined,
  WalletStaking: { wallet: { productId: ETH } },
  RewardHistory: { productId: ETH },
  RedeemSuccess: { productId: ETH, amount: '1', days: 3, isCancellation: false },
  ChooseRedeemPolicy: {
    ...stake,
    redemptionPolicies: [{ type: 'NORMAL', cooldown: 3 }, { type: 'INSTANT' }],
  },
  RedeemDisclaimer: stake,
  StakingSuccess: { ...plan, amount: '1' },
  PlanSelection: { productId: ETH, plans: [flexible] },
  RedeemFunds: stake,
  RedeemConfirmation: stake,
  AddFundsStaking: { ...plan, id: 1 },
  Questionnaire: undefined,
  Settings: undefined,
  DisplayCurrency: undefined,
  NotificationSettings: undefined,
  SecurityAlerts: undefined,
  ChangePassword: undefined,
  SwitchAccounts: undefined,
  PersonalInformation: undefined,
  Contacts: undefined,
  Alerts: undefined,
  RecurringHistory: undefined,
  Invite: undefined,
  SendGift: undefined,
  SetAlert: undefined,
  AddTrustedContact: {},
  TrustedContact: undefined,
  AnnualReview: undefined,
  VerifyIdentity: undefined,
  SuccessIdentity: undefined,
  PolicyDisclaimer: { policies: ['RISK_DISCLOSURE', 'WITHDRAWAL_CRYPTO_RISK_DISCLOSURE'] },
  AgreeWithdrawal: { action: async () => true },
};
