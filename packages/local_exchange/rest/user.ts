import type { AccountComplianceAmount, UserProfile, UserUpdateUserInfoRequest } from '@/api/records/user';
import { BigNumber } from '@/utils/decimal';
import { worth } from '../prices';
import type { RestArea } from '../types';
import { accountOf, callerOf } from './caller';
import { refuse } from './refuse';
import { pictures } from './web_site';

/** What one account may put into an asset, in Canadian dollars; these assets have no limit. */
const INVESTMENT_LIMIT = 30_000;
const UNLIMITED = ['BTC', 'ETH', 'LTC', 'BCH', 'USDC', 'USD'];

/** The user's own record and its settings. */
export const user: RestArea = {
  /** The documents are checked between the first look at a finished application and the next. */
  userGetUserAndVerificationTicket: (call): UserProfile => {
    const user = callerOf(call);
    const profile = structuredClone(user.profile);
    if (profile.verificationTicket.status === 'PROCESSING') {
      user.profile.verificationTicket.status = 'VERIFIED';
      user.verificationLevel = 2;
    }
    return profile;
  },

  userUpdateUserInfo: (call) => {
    const { favoriteInstruments, favoriteProducts, disableTradeConfirmation }: UserUpdateUserInfoRequest =
      call.body;
    const { profile } = callerOf(call);
    if (isListOfIds(favoriteInstruments)) profile.favoriteInstruments = favoriteInstruments;
    if (isListOfIds(favoriteProducts)) profile.favoriteProducts = favoriteProducts;
    if (typeof disableTradeConfirmation === 'boolean')
      profile.disableTradeConfirmation = disableTradeConfirmation;
  },

  userUpdateNotificationPreferences: (call) => {
    const preferences: Record<string, boolean> = callerOf(call).profile.notificationPreferences;
    for (const [key, wanted] of Object.entries(call.body)) {
      if (!(key in preferences) || typeof wanted !== 'boolean') refuse('Unknown preference.');
      preferences[key] = wanted;
    }
  },

  /** The record has the picture's path on the exchange's web site. */
  userUpdateAvatar: (call) => {
    const { userId, profile } = callerOf(call);
    if (!/^data:image\/\w+;base64,/.test(call.body.file)) refuse('This is no picture.');
    pictures(call.world).set(userId, call.body.file);
    profile.avatarUrl = `web/pictures/${userId}?${call.world.now()}`;
  },

  userUpdateAddress: (call) => {
    callerOf(call).profile.address = call.body;
  },

  userUpdateOccupation: (call) => {
    callerOf(call).profile.occupation = call.body;
  },

  /** How much of an instrument the account may still buy. */
  getAccountComplianceAmount: (call): AccountComplianceAmount => {
    const instrumentId = Number(call.query.get('instrumentId'));
    const instrument = call.world.config.instruments.find((one) => one.instrumentId === instrumentId);
    if (!instrument) refuse('Unknown instrument.', 'SYS0003', 404);
    const { product1Id, product1Symbol, quantityDecimals } = instrument;
    if (UNLIMITED.includes(product1Symbol)) return { amount: -1, quantity: 0 };
    const price = worth(call.world, product1Symbol, 'CAD');
    const held = call.world.accounts.position(accountOf(call), product1Id).amount;
    const left = BigNumber.max(0, new BigNumber(INVESTMENT_LIMIT).minus(held.times(price)));
    return {
      amount: left.dp(2).toNumber(),
      quantity: left.div(price).dp(quantityDecimals).toNumber(),
    };
  },
};

const isListOfIds = (value: unknown): value is number[] =>
  Array.isArray(value) && value.every((id) => typeof id === 'number');
