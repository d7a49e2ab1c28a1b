import type { AccountComplianceAmount, UserProfile, UserUpdateUserInfoRequest } from '@/api/records/user';
import { investmentLeft } from '../investment_limit';
import type { RestArea } from '../types';
import { accountOf, callerOf } from './caller';
import { refuse } from './refuse';
import { pictures } from './web_site';

/** The user's own record and its settings. */
export const user: RestArea = {
  userGetUserAndVerificationTicket: (call): UserProfile => callerOf(call).profile,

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
    const left = investmentLeft(call.world, accountOf(call), instrument);
    return { amount: left?.amount.toNumber() ?? -1, quantity: left?.quantity.toNumber() ?? 0 };
  },
};

const isListOfIds = (value: unknown): value is number[] =>
  Array.isArray(value) && value.every((id) => typeof id === 'number');
