import type { ComponentType } from 'react';
import { Start } from '@/containers/auth/start/start';
import { lazyScreen } from './lazy_screen';
import type { RouteName } from './routes/route_params';

/** The signed-out pages have a navigator of their own behind their route. */
type BuiltName = Exclude<RouteName, 'Registration'>;

const screens: Record<BuiltName, ComponentType> = {
  SignIn: lazyScreen(async () => (await import('@/containers/auth/sign_in/sign_in')).SignIn),
  SignInBiometrics: lazyScreen(
    async () => (await import('@/containers/auth/sign_in_biometrics/sign_in_biometrics')).SignInBiometrics,
  ),
  VerificationCode: lazyScreen(
    async () => (await import('@/containers/auth/verification_code/verification_code')).VerificationCode,
  ),
  Start, // what everybody sees first comes with the first code
  SignUp: lazyScreen(async () => (await import('@/containers/auth/sign_up/sign_up')).SignUp),
  VerifyEmail: lazyScreen(
    async () => (await import('@/containers/auth/verify_email/verify_email')).VerifyEmail,
  ),
  ForgotPassword: lazyScreen(
    async () => (await import('@/containers/auth/forgot_password/forgot_password')).ForgotPassword,
  ),
  StartPrivacy: lazyScreen(
    async () => (await import('@/containers/auth/start_privacy/start_privacy')).StartPrivacy,
  ),
  ReceiveMail: lazyScreen(
    async () => (await import('@/containers/auth/receive_mail/receive_mail')).ReceiveMail,
  ),
  PhoneNumber: lazyScreen(
    async () => (await import('@/containers/auth/phone_number/phone_number')).PhoneNumber,
  ),
  Pin: lazyScreen(async () => (await import('@/containers/auth/pin/pin')).Pin),
  PolicyDisclaimer: lazyScreen(
    async () => (await import('@/containers/auth/policy_disclaimer/policy_disclaimer')).PolicyDisclaimer,
  ),
  SimpleTrading: lazyScreen(
    async () => (await import('@/containers/markets/simple_trading/simple_trading')).SimpleTrading,
  ),
  AgreeWithdrawal: lazyScreen(
    async () => (await import('@/containers/auth/agree_withdrawal/agree_withdrawal')).AgreeWithdrawal,
  ),
  Markets: lazyScreen(async () => (await import('@/containers/markets/markets/markets')).Markets),
  Wallets: lazyScreen(async () => (await import('@/containers/wallets/wallets/wallets')).Wallets),
  AdvancedTrading: lazyScreen(
    async () => (await import('@/containers/markets/advanced_trading/advanced_trading')).AdvancedTrading,
  ),
  AdvancedOrder: lazyScreen(
    async () => (await import('@/containers/markets/advanced_order/advanced_order')).AdvancedOrder,
  ),
  SetOrder: lazyScreen(async () => (await import('@/containers/markets/set_order/set_order')).SetOrder),
  SetOrderDemo: lazyScreen(
    async () => (await import('@/containers/markets/set_order_demo/set_order_demo')).SetOrderDemo,
  ),
  WalletCurrency: lazyScreen(
    async () => (await import('@/containers/wallets/wallet_currency/wallet_currency')).WalletCurrency,
  ),
  WithdrawEntering: lazyScreen(
    async () => (await import('@/containers/wallets/withdraw_entering/withdraw_entering')).WithdrawEntering,
  ),
  DepositEntering: lazyScreen(
    async () => (await import('@/containers/wallets/deposit_entering/deposit_entering')).DepositEntering,
  ),
  DepositConfirmation: lazyScreen(
    async () =>
      (await import('@/containers/wallets/deposit_confirmation/deposit_confirmation')).DepositConfirmation,
  ),
  WithdrawConfirmation: lazyScreen(
    async () =>
      (await import('@/containers/wallets/withdraw_confirmation/withdraw_confirmation')).WithdrawConfirmation,
  ),
  SendReceive: lazyScreen(
    async () => (await import('@/containers/wallets/send_receive/send_receive')).SendReceive,
  ),
  QRScanner: lazyScreen(async () => (await import('@/containers/wallets/qr_scanner/qr_scanner')).QRScanner),
  Convert: lazyScreen(async () => (await import('@/containers/wallets/convert/convert')).Convert),
  AddBank: lazyScreen(async () => (await import('@/containers/wallets/add_bank/add_bank')).AddBank),
  RecurringPurchase: lazyScreen(
    async () =>
      (await import('@/containers/settings/recurring_purchase/recurring_purchase')).RecurringPurchase,
  ),
  DynamicPolicyDisclaimer: lazyScreen(
    async () =>
      (await import('@/containers/staking/dynamic_policy_disclaimer/dynamic_policy_disclaimer'))
        .DynamicPolicyDisclaimer,
  ),
  Staking: lazyScreen(async () => (await import('@/containers/staking/staking/staking')).Staking),
  WalletStaking: lazyScreen(
    async () => (await import('@/containers/staking/wallet_staking/wallet_staking')).WalletStaking,
  ),
  RewardHistory: lazyScreen(
    async () => (await import('@/containers/staking/reward_history/reward_history')).RewardHistory,
  ),
  RedeemSuccess: lazyScreen(
    async () => (await import('@/containers/staking/redeem_success/redeem_success')).RedeemSuccess,
  ),
  ChooseRedeemPolicy: lazyScreen(
    async () =>
      (await import('@/containers/staking/choose_redeem_policy/choose_redeem_policy')).ChooseRedeemPolicy,
  ),
  RedeemDisclaimer: lazyScreen(
    async () => (await import('@/containers/staking/redeem_disclaimer/redeem_disclaimer')).RedeemDisclaimer,
  ),
  StakingSuccess: lazyScreen(
    async () => (await import('@/containers/staking/staking_success/staking_success')).StakingSuccess,
  ),
  PlanSelection: lazyScreen(
    async () => (await import('@/containers/staking/plan_selection/plan_selection')).PlanSelection,
  ),
  RedeemFunds: lazyScreen(
    async () => (await import('@/containers/staking/redeem_funds/redeem_funds')).RedeemFunds,
  ),
  RedeemConfirmation: lazyScreen(
    async () =>
      (await import('@/containers/staking/redeem_confirmation/redeem_confirmation')).RedeemConfirmation,
  ),
  AddFundsStaking: lazyScreen(
    async () => (await import('@/containers/staking/add_funds_staking/add_funds_staking')).AddFundsStaking,
  ),
  Questionnaire: lazyScreen(
    async () => (await import('@/containers/staking/questionnaire/questionnaire')).Questionnaire,
  ),
  Settings: lazyScreen(async () => (await import('@/containers/settings/settings/settings')).Settings),
  DisplayCurrency: lazyScreen(
    async () => (await import('@/containers/settings/display_currency/display_currency')).DisplayCurrency,
  ),
  NotificationSettings: lazyScreen(
    async () =>
      (await import('@/containers/settings/notification_settings/notification_settings'))
        .NotificationSettings,
  ),
  SecurityAlerts: lazyScreen(
    async () => (await import('@/containers/settings/security_alerts/security_alerts')).SecurityAlerts,
  ),
  ChangePassword: lazyScreen(
    async () => (await import('@/containers/settings/change_password/change_password')).ChangePassword,
  ),
  SwitchAccounts: lazyScreen(
    async () => (await import('@/containers/settings/switch_accounts/switch_accounts')).SwitchAccounts,
  ),
  PersonalInformation: lazyScreen(
    async () =>
      (await import('@/containers/settings/personal_information/personal_information')).PersonalInformation,
  ),
  Contacts: lazyScreen(async () => (await import('@/containers/settings/contacts/contacts')).Contacts),
  Alerts: lazyScreen(async () => (await import('@/containers/settings/alerts/alerts')).Alerts),
  RecurringHistory: lazyScreen(
    async () => (await import('@/containers/settings/recurring_history/recurring_history')).RecurringHistory,
  ),
  Invite: lazyScreen(async () => (await import('@/containers/settings/invite/invite')).Invite),
  SendGift: lazyScreen(async () => (await import('@/containers/settings/send_gift/send_gift')).SendGift),
  SetAlert: lazyScreen(async () => (await import('@/containers/settings/set_alert/set_alert')).SetAlert),
  AddTrustedContact: lazyScreen(
    async () =>
      (await import('@/containers/verify_identity/add_trusted_contact/add_trusted_contact'))
        .AddTrustedContact,
  ),
  TrustedContact: lazyScreen(
    async () => (await import('@/containers/verify_identity/trusted_contact/trusted_contact')).TrustedContact,
  ),
  AnnualReview: lazyScreen(
    async () => (await import('@/containers/settings/annual_review/annual_review')).AnnualReview,
  ),
  VerifyIdentity: lazyScreen(
    async () => (await import('@/containers/verify_identity/verify_identity/verify_identity')).VerifyIdentity,
  ),
  SuccessIdentity: lazyScreen(
    async () =>
      (await import('@/containers/verify_identity/success_identity/success_identity')).SuccessIdentity,
  ),
};

/** The screen behind a route. */
export const screenOf = (name: BuiltName): ComponentType => screens[name];
