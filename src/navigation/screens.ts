import type { ComponentType } from 'react';
import { Start } from '@/containers/auth/start/start';
import { lazyScreen } from './lazy_screen';
import type { RouteName } from './routes/route_params';

const Unbuilt = lazyScreen(async () => (await import('@/containers/unbuilt/unbuilt')).Unbuilt);

const built: Partial<Record<RouteName, ComponentType>> = {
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
};

/** The screen behind a route. */
export const screenOf = (name: RouteName): ComponentType => built[name] ?? Unbuilt;
