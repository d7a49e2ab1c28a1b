/*
 * Maps each route to a function that imports the route's module and returns its component.
 * Importing this record loads none of the screens, because the `import()` calls run only when a
 * function is called. The functions fit `lazyScreen`, which calls one when its screen is first
 * mounted, keeps the component, and passes a failed import on to the error boundary. `LazyScreen`
 * renders the component without props, so a screen must get its parameters from the navigation
 * library. The `Record` type makes a missing route a type error.
 */
import type { ComponentType } from 'react';
import type { RouteName } from './routes/route_params';

/**
 * Routes whose code is loaded when they are first opened. `Registration` is missing because it is a navigator, and
 * `Start` because it is part of the initial code.
 */
export type LaterName = Exclude<RouteName, 'Registration' | 'Start'> | 'Gallery';

/**
 * Functions that load the component of a route. In browsers, all of these components are in one file (see
 * `babel.config.js`).
 */
export const laterScreens: Record<LaterName, () => Promise<ComponentType>> = {
  // `import()` gives the module's whole namespace, so the component is picked by its export name;
  // without that step the caller would get an object that it can't render. The path must stay a
  // literal string, because the bundler resolves it at build time.
  SignIn: async () => (await import('@/containers/auth/sign_in/sign_in')).SignIn,
  SignInBiometrics: async () =>
    (await import('@/containers/auth/sign_in_biometrics/sign_in_biometrics')).SignInBiometrics,
  VerificationCode: async () => (await import('@/containers/auth/verification_code')).VerificationCode,
  // The navigation tests put another function here after the app has been rendered. This works
  // only if the entry is read when the screen opens, so don't copy the functions at startup.
  SignUp: async () => (await import('@/containers/auth/sign_up/sign_up')).SignUp,
  VerifyEmail: async () => (await import('@/containers/auth/verify_email/verify_email')).VerifyEmail,
  ForgotPassword: async () =>
    (await import('@/containers/auth/forgot_password/forgot_password')).ForgotPassword,
  // The only modal page among the signed-out screens in `PLACES`.
  StartPrivacy: async () => (await import('@/containers/auth/start_privacy')).StartPrivacy,
  ReceiveMail: async () => (await import('@/containers/auth/receive_mail')).ReceiveMail,
  PhoneNumber: async () => (await import('@/containers/auth/phone_number')).PhoneNumber,
  Pin: async () => (await import('@/containers/auth/pin')).Pin,
  // The folder doesn't decide where a screen appears. This one is under `auth`, but `PLACES` makes
  // it a page that `Main` slides in over the tabs, with swiping back disabled.
  PolicyDisclaimer: async () =>
    (await import('@/containers/auth/policy_disclaimer/policy_disclaimer')).PolicyDisclaimer,
  SimpleTrading: async () =>
    (await import('@/containers/markets/simple_trading/simple_trading')).SimpleTrading,
  // Another `auth` module outside the signed-out places: `PLACES` lists it as a modal page.
  AgreeWithdrawal: async () => (await import('@/containers/auth/agree_withdrawal')).AgreeWithdrawal,
  Markets: async () => (await import('@/containers/markets/markets/markets')).Markets,
  Wallets: async () => (await import('@/containers/wallets/wallets/wallets')).Wallets,
  AdvancedTrading: async () =>
    (await import('@/containers/markets/advanced_trading/advanced_trading')).AdvancedTrading,
  // Unlike `AdvancedTrading` and `SetOrder`, which slide in over the tabs, this is a modal page.
  AdvancedOrder: async () =>
    (await import('@/containers/markets/advanced_order/advanced_order')).AdvancedOrder,
  SetOrder: async () => (await import('@/containers/markets/set_order/set_order')).SetOrder,
  SetOrderDemo: async () => (await import('@/containers/markets/set_order_demo')).SetOrderDemo,
  WalletCurrency: async () =>
    (await import('@/containers/wallets/wallet_currency/wallet_currency')).WalletCurrency,
  WithdrawEntering: async () =>
    (await import('@/containers/wallets/withdraw_entering/withdraw_entering')).WithdrawEntering,
  DepositEntering: async () => (await import('@/containers/wallets/deposit_entering')).DepositEntering,
  DepositConfirmation: async () =>
    (await import('@/containers/wallets/deposit_confirmation/deposit_confirmation')).DepositConfirmation,
  WithdrawConfirmation: async () =>
    (await import('@/containers/wallets/withdraw_confirmation/withdraw_confirmation')).WithdrawConfirmation,
  SendReceive: async () => (await import('@/containers/wallets/send_receive/send_receive')).SendReceive,
  QRScanner: async () => (await import('@/containers/wallets/qr_scanner/qr_scanner')).QRScanner,
  Convert: async () => (await import('@/containers/wallets/convert/convert')).Convert,
  AddBank: async () => (await import('@/containers/wallets/add_bank/add_bank')).AddBank,
  RecurringPurchase: async () =>
    (await import('@/containers/settings/recurring_purchase/recurring_purchase')).RecurringPurchase,
  // A separate component from `PolicyDisclaimer`, with its own route. The option in `Main` that
  // disables swiping back is set by route name and doesn't apply here.
  DynamicPolicyDisclaimer: async () =>
    (await import('@/containers/staking/dynamic_policy_disclaimer/dynamic_policy_disclaimer'))
      .DynamicPolicyDisclaimer,
  Staking: async () => (await import('@/containers/staking/staking/staking')).Staking,
  WalletStaking: async () =>
    (await import('@/containers/staking/wallet_staking/wallet_staking')).WalletStaking,
  RewardHistory: async () => (await import('@/containers/staking/reward_history')).RewardHistory,
  RedeemSuccess: async () => (await import('@/containers/staking/redeem_success')).RedeemSuccess,
  ChooseRedeemPolicy: async () =>
    (await import('@/containers/staking/choose_redeem_policy')).ChooseRedeemPolicy,
  RedeemDisclaimer: async () => (await import('@/containers/staking/redeem_disclaimer')).RedeemDisclaimer,
  StakingSuccess: async () => (await import('@/containers/staking/staking_success')).StakingSuccess,
  PlanSelection: async () => (await import('@/containers/staking/plan_selection')).PlanSelection,
  RedeemFunds: async () => (await import('@/containers/staking/redeem_funds')).RedeemFunds,
  RedeemConfirmation: async () =>
    (await import('@/containers/staking/redeem_confirmation')).RedeemConfirmation,
  AddFundsStaking: async () => (await import('@/containers/staking/add_funds_staking')).AddFundsStaking,
  // A page over the tabs, although the plan, funds and redeem steps around it are modal pages.
  Questionnaire: async () => (await import('@/containers/staking/questionnaire')).Questionnaire,
  Settings: async () => (await import('@/containers/settings/settings/settings')).Settings,
  DisplayCurrency: async () => (await import('@/containers/settings/display_currency')).DisplayCurrency,
  NotificationSettings: async () =>
    (await import('@/containers/settings/notification_settings/notification_settings')).NotificationSettings,
  SecurityAlerts: async () => (await import('@/containers/settings/security_alerts')).SecurityAlerts,
  ChangePassword: async () => (await import('@/containers/settings/change_password')).ChangePassword,
  SwitchAccounts: async () =>
    (await import('@/containers/settings/switch_accounts/switch_accounts')).SwitchAccounts,
  PersonalInformation: async () =>
    (await import('@/containers/settings/personal_information/personal_information')).PersonalInformation,
  Contacts: async () => (await import('@/containers/settings/contacts/contacts')).Contacts,
  Alerts: async () => (await import('@/containers/settings/alerts/alerts')).Alerts,
  RecurringHistory: async () =>
    (await import('@/containers/settings/recurring_history/recurring_history')).RecurringHistory,
  Invite: async () => (await import('@/containers/settings/invite')).Invite,
  // The key `SendGift` is the name to navigate with; the module exports the component under a
  // different name, `SendGiftModal`.
  SendGift: async () => (await import('@/containers/settings/send_gift_modal/send_gift_modal')).SendGiftModal,
  // Singular route, plural export: `SetAlert` loads `SetAlerts`. Renaming one doesn't require
  // renaming the other.
  SetAlert: async () => (await import('@/containers/settings/set_alerts/set_alerts')).SetAlerts,
  AddTrustedContact: async () =>
    (await import('@/containers/verify_identity/add_trusted_contact/add_trusted_contact')).AddTrustedContact,
  // Loads `TrustedScreen`, while the similar route `AddTrustedContact` loads the component of its
  // own name. Swapping the two would still compile, because the record accepts any component
  // without required props.
  TrustedContact: async () =>
    (await import('@/containers/verify_identity/trusted_screen/trusted_screen')).TrustedScreen,
  AnnualReview: async () => (await import('@/containers/settings/annual_review')).AnnualReview,
  VerifyIdentity: async () =>
    (await import('@/containers/verify_identity/verify_identity/verify_identity')).VerifyIdentity,
  SuccessIdentity: async () =>
    (await import('@/containers/verify_identity/success_identity')).SuccessIdentity,
  // Page that shows the app's components to developers. The bundler removes it from production builds, but only if it
  // can evaluate the condition `process.env.EXPO_PUBLIC_APP_ENV === 'stage'`. Don't rewrite this condition.
  Gallery: async () =>
    process.env.EXPO_PUBLIC_APP_ENV === 'stage'
      ? (await import('@/containers/gallery/gallery')).Gallery
      : () => null,
};
