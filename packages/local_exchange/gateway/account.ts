/*
 * Answers requests about the signed-in user and the selected account, and takes in the methods of
 * `accounts` through the spread. User data comes from the session and balances come from the
 * world. Subscribing sends nothing by itself: it stores a topic in the session, which SocketFeed
 * checks when it delivers events.
 */
import type { GatewayArea, User } from '../types';
import { accounts } from './accounts';
import { DONE } from './market_data';
import { OMS_ID, toPositionRecord } from './records';

/** Gateway methods for the signed-in user and the selected account. */
export const account: GatewayArea = {
  ...accounts,

  GetUserInfo: (_, { user }) => user && toUserRecord(user),
  GetUserPermissions: (_, { user }) => user?.enginePermissions,

  SubscribeAccountEvents: (payload, session) => {
    // Has to match the topic under which SocketFeed publishes, or the session gets no order, trade
    // or balance events.
    session.topics.add(`account/${payload.accountId}`);
    return DONE;
  },

  /** Returns the balance of each product that the account has ever had. */
  GetAccountPositions: (payload, _, world) =>
    world.config.products
      .filter(({ productId }) => world.accounts.hasHad(payload.accountId, productId))
      .map(({ productId }) => toPositionRecord(world, payload.accountId, productId)),
};

export const toUserRecord = (user: User) => ({
  UserId: user.userId,
  UserName: user.userName,
  Email: user.email,
  PasswordHash: '',
  PendingEmailCode: '',
  EmailVerified: user.emailVerified,
  AccountId: user.accountIds[0],
  DateTimeCreated: user.profile.createdAt,
  AffiliateId: 0,
  RefererId: 0,
  OMSId: OMS_ID,
  Use2FA: user.twoFactorOn,
  Salt: '',
  Locked: false,
});
