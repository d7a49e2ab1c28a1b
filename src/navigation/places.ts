import type { RouteName } from './routes/route_params';

type Place =
  /** One of the four tabs. The tabs are shown in the order of `PLACES`. */
  | 'tab'
  /** Page that slides in over the tabs. */
  | 'page'
  /** Modal page, which slides up over all other pages. */
  | 'card'
  | 'signed_out_page'
  | 'signed_out_card';

/** Place of each screen in the navigation. The navigators build their lists of screens from this record. */
const PLACES = {
  Markets: 'tab',
  Wallets: 'tab',
  Staking: 'tab',
  Settings: 'tab',

  AdvancedTrading: 'page',
  SetOrder: 'page',
  WalletCurrency: 'page',
  DepositEntering: 'page',
  DepositConfirmation: 'page',
  WithdrawEntering: 'page',
  WithdrawConfirmation: 'page',
  SendReceive: 'page',
  QRScanner: 'page',
  RecurringPurchase: 'page',
  RecurringHistory: 'page',
  WalletStaking: 'page',
  Questionnaire: 'page',
  DynamicPolicyDisclaimer: 'page',
  PolicyDisclaimer: 'page',
  VerifyIdentity: 'page',
  SuccessIdentity: 'page',
  AddTrustedContact: 'page',
  TrustedContact: 'page',
  PersonalInformation: 'page',
  SwitchAccounts: 'page',
  Contacts: 'page',
  Alerts: 'page',
  DisplayCurrency: 'page',
  NotificationSettings: 'page',
  SecurityAlerts: 'page',
  ChangePassword: 'page',

  SimpleTrading: 'card',
  AdvancedOrder: 'card',
  SetOrderDemo: 'card',
  Convert: 'card',
  AddBank: 'card',
  AgreeWithdrawal: 'card',
  PlanSelection: 'card',
  AddFundsStaking: 'card',
  StakingSuccess: 'card',
  RewardHistory: 'card',
  ChooseRedeemPolicy: 'card',
  RedeemDisclaimer: 'card',
  RedeemFunds: 'card',
  RedeemConfirmation: 'card',
  RedeemSuccess: 'card',
  SendGift: 'card',
  SetAlert: 'card',
  Invite: 'card',
  AnnualReview: 'card',

  Start: 'signed_out_page',
  SignIn: 'signed_out_page',
  SignInBiometrics: 'signed_out_page',
  VerificationCode: 'signed_out_page',
  SignUp: 'signed_out_page',
  VerifyEmail: 'signed_out_page',
  ForgotPassword: 'signed_out_page',
  Pin: 'signed_out_page',
  ReceiveMail: 'signed_out_page',
  PhoneNumber: 'signed_out_page',

  StartPrivacy: 'signed_out_card',
} as const satisfies Record<Exclude<RouteName, 'Registration'>, Place>;

type ScreenName = keyof typeof PLACES;

export const getRoutes = (place: Place): ScreenName[] =>
  (Object.keys(PLACES) as ScreenName[]).filter((name) => PLACES[name] === place);
