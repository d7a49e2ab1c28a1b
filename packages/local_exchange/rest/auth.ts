import type { PublicUserInfo, SignInRequest, VerifyEmailRequest } from '@/api/records/auth';
import { sendMail } from '../mails';
import { endSessions, issueAccessToken, userOfSessionToken } from '../tokens';
import type { RestArea, User, World } from '../types';
import { checkCaptcha } from './captcha';
import { createCode, takeCode } from './codes';
import { refuse } from './refuse';
import { sendConfirmation, signUp } from './sign_up';
import { originOf } from './web_site';

const PROMO_CODES = ['WELCOME25', 'MAPLE'];

/** What a person may ask for before holding an access token, and the token itself. */
export const auth: RestArea = {
  authGetPublicUserInfo: (call): PublicUserInfo => {
    checkCaptcha(call);
    const user = userNamed(call.world, call.path.username);
    return {
      exists: Boolean(user),
      closed: user?.closed ?? false,
      emailVerified: user?.emailVerified ?? false,
    };
  },

  authSignUp: (call) => {
    checkCaptcha(call);
    signUp(call.world, call.body);
  },

  authValidatePromoCode: ({ query }) => PROMO_CODES.includes((query.get('code') ?? '').trim().toUpperCase()),

  verifyEmail: ({ body, world }) => {
    const { code, username, type } = body as VerifyEmailRequest;
    if (type !== 'EMAIL_CONFIRMATION') refuse('Only an address can be confirmed here.');
    const user = userNamed(world, username);
    takeCode(world, 'email', user, code);
    if (user) user.emailVerified = true;
    return { accepted: true };
  },

  /** Says nothing about who is a customer. */
  resendUserEmailConfirmation: ({ body, world }) => {
    const user = userNamed(world, body.username);
    if (user && !user.emailVerified) sendConfirmation(world, user);
  },

  /** Exchanges the trading engine's session token for the one that this API takes. */
  authSignIn: (call) => {
    checkCaptcha(call);
    const { token } = call.body as SignInRequest;
    const user = userOfSessionToken(call.world, token);
    if (!user || user.closed) refuse('Sign in to the trading engine first.', 'AUTH003');
    return { accessToken: issueAccessToken(call.world, user) };
  },

  authRefresh: ({ body, world }) => {
    const user = userOfSessionToken(world, body.token);
    if (!user) refuse('The session has ended.', 'SYS0002', 401);
    return { accessToken: issueAccessToken(world, user) };
  },

  authResetPasswordRequest: (call) => {
    checkCaptcha(call);
    const user = userWithEmail(call.world, call.body.email);
    if (user) mailNewPassword(call.world, user);
  },

  /** Sent by the page behind the link in the mail. */
  authSetNewPassword: ({ body, world }) => {
    const user = userWithEmail(world, body.email);
    if (String(body.password ?? '').length < 8) refuse('The password needs at least 8 characters.');
    takeCode(world, 'password', user, body.code);
    if (!user) return;
    user.password = body.password;
    endSessions(world, user);
  },

  authSendResetMfaEmail: (call) => {
    checkCaptcha(call);
    const user = userWithEmail(call.world, call.body.email);
    if (!user) return;
    const code = createCode(call.world, 'two-factor', user);
    sendMail(call.world, {
      to: user.email,
      subject: 'Reset two-factor authentication',
      code,
      text: 'Type the code in the app to go on.',
    });
  },

  /** Done at once. The reply is the address of the page that says so. */
  authConfirmResetMfaCode: (call) => {
    checkCaptcha(call);
    const user = userWithEmail(call.world, call.body.email);
    takeCode(call.world, 'two-factor', user, call.body.code);
    if (user) user.twoFactorOn = false;
    return `http://${call.headers.host}/web/two-factor`;
  },
};

/** Leads to the page on which a new password is chosen. */
export function mailNewPassword(world: World, user: User) {
  const code = createCode(world, 'password', user);
  sendMail(world, {
    to: user.email,
    subject: 'Choose a new password',
    code,
    text: `${originOf(world)}/web/password?${new URLSearchParams({ email: user.email, code })}`,
  });
}

/** User names are told apart without regard to case. */
const userNamed = ({ users }: World, name: unknown): User | undefined =>
  users.find(({ userName }) => userName.toLowerCase() === String(name).toLowerCase());

const userWithEmail = ({ users }: World, address: unknown): User | undefined =>
  users.find(({ email }) => email.toLowerCase() === String(address).toLowerCase());
