/*
 * Registers new users and sends them a code to confirm their email address. A request passes all
 * checks before a user is created, so a refused one leaves nothing behind. The confirmation comes
 * last because its code is made for the finished user.
 */
import type { SignUpRequest } from '@/api/records/auth';
import { sendMail } from '../mails';
import { createUser } from '../seed/create_user';
import type { User, World } from '../types';
import { createCode } from './codes';
import { refuse } from './refuse';

export function signUp(world: World, request: SignUpRequest) {
  const { email, firstName, lastName, password, username, receiveMarketingEmails } = request;
  // A missing password is treated as an empty string and so fails the minimum of eight characters.
  if (!email || !username || !firstName || !lastName || String(password ?? '').length < 8)
    refuse('Fill in the whole form.', 'SYS0005');
  if (world.users.some((user) => equalsIgnoringCase(user.email, email)))
    refuse('User Email already exists.', 'AUTH004');
  if (world.users.some((user) => equalsIgnoringCase(user.userName, username)))
    refuse('This username is taken. Please choose another one.', 'AUTH005');

  const user = createUser(world, {
    userName: username,
    email,
    password,
    firstName,
    lastName,
    emailVerified: false,
  });
  user.profile.createdAt = new Date(world.now()).toISOString();
  user.profile.unacknowledgedPolicies = [
    'USER_AGREEMENT',
    'PRIVACY_POLICY',
    'WITHDRAWAL_CRYPTO_RISK_DISCLOSURE',
  ];
  // Only an explicit true subscribes the user. A missing value counts as no.
  user.profile.notificationPreferences.newsletters = receiveMarketingEmails === true;
  sendConfirmation(world, user);
}

export function sendConfirmation(world: World, user: User) {
  const code = createCode(world, 'email', user);
  sendMail(world, {
    to: user.email,
    subject: 'Confirm your email address',
    code,
    text: 'Type the code in the app to confirm that this address is yours.',
  });
}

const equalsIgnoringCase = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();
