import type { PublicUserInfo, SignInRequest, VerifyEmailRequest } from '@/api/records/auth';
import { sendMail } from '../mails';
import { endAllSessions, findUserBySessionToken, issueAccessToken } from '../tokens';
import type { RestArea, User, World } from '../types';
import { checkCaptcha } from './captcha';
import { createCode, redeemCode } from './codes';
import { refuse } from './refuse';
import { sendConfirmation, signUp } from './sign_up';
import { getOrigin } from './web_site';

const PROMO_CODES = ['WELCOME25', 'MAPLE'];

/** REST operations for sign-up, sign-in, email confirmation and password reset. They don't require an access token. */
export const auth: RestArea = {
  authGetPublicUserInfo: (call): PublicUserInfo => {
    checkCaptcha(call);
    const user = findUser(call.world, call.path.username);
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
    const user = findUser(world, username);
    redeemCode(world, 'email', user, code);
    if (user) user.emailVerified = true;
    return { accepted: true };
  },

  /**
   * Sends a new confirmation email. Responds in the same way if the user doesn't exist, so that strangers can't find
   * out who is a customer.
   */
  resendUserEmailConfirmation: ({ body, world }) => {
    const user = findUser(world, body.username);
    if (user && !user.emailVerified) sendConfirmation(world, user);
  },

  /** Exchanges a session token of the trading engine for an access token of the REST API. */
  authSignIn: (call) => {
    checkCaptcha(call);
    const { token } = call.body as SignInRequest;
    const user = findUserBySessionToken(call.world, token);
    if (!user || user.closed) refuse('Sign in to the trading engine first.', 'AUTH003');
    return { accessToken: issueAccessToken(call.world, user) };
  },

  authRefresh: ({ body, world }) => {
    const user = findUserBySessionToken(world, body.token);
    if (!user) refuse('The session has ended.', 'SYS0002', 401);
    return { accessToken: issueAccessToken(world, user) };
  },

  authResetPasswordRequest: (call) => {
    checkCaptcha(call);
    const user = findUserByEmail(call.world, call.body.email);
    if (user) mailPasswordLink(call.world, user);
  },

  /** Sets a new password. Called by the web page that opens from the link in the password email. */
  authSetNewPassword: ({ body, world }) => {
    const user = findUserByEmail(world, body.email);
    if (String(body.password ?? '').length < 8) refuse('The password needs at least 8 characters.');
    redeemCode(world, 'password', user, body.code);
    if (!user) return;
    user.password = body.password;
    endAllSessions(world, user);
  },

  authSendResetMfaEmail: (call) => {
    checkCaptcha(call);
    const user = findUserByEmail(call.world, call.body.email);
    if (!user) return;
    const code = createCode(call.world, 'two-factor', user);
    sendMail(call.world, {
      to: user.email,
      subject: 'Reset two-factor authentication',
      code,
      text: 'Type the code in the app to go on.',
    });
  },

  /**
   * Turns off two-factor authentication, for example for a user who has lost the authenticator app. Returns the address
   * of a web page that shows a confirmation to the user.
   */
  authConfirmResetMfaCode: (call) => {
    checkCaptcha(call);
    const user = findUserByEmail(call.world, call.body.email);
    redeemCode(call.world, 'two-factor', user, call.body.code);
    if (user) user.twoFactorOn = false;
    return `http://${call.headers.host}/web/two-factor`;
  },
};

/** Sends an email with a link to the web page on which the user can choose a new password. */
export function mailPasswordLink(world: World, user: User) {
  const code = createCode(world, 'password', user);
  sendMail(world, {
    to: user.email,
    subject: 'Choose a new password',
    code,
    text: `${getOrigin(world)}/web/password?${new URLSearchParams({ email: user.email, code })}`,
  });
}

/** Finds a user by user name, which is case-insensitive. */
const findUser = ({ users }: World, name: unknown): User | undefined =>
  users.find(({ userName }) => userName.toLowerCase() === String(name).toLowerCase());

const findUserByEmail = ({ users }: World, address: unknown): User | undefined =>
  users.find(({ email }) => email.toLowerCase() === String(address).toLowerCase());
