import type { AccountComplianceAmount, UserProfile, UserUpdateUserInfoRequest } from '@/api/records/user';
import { investmentLeft } from '../investment_limit';
import type { RestArea } from '../types';
import { accountOf, callerOf } from './caller';
import { refuse } from './refuse';
import { isPicture, pictures } from './web_site';

/** Fields that everybody's record has, with a value or without. */
const UNSAID: Partial<UserProfile> = {
  middleName: undefined,
  dob: undefined,
  phoneNumber: undefined,
  lastPhoneChangeDate: undefined,
  lastEmailChangeDate: undefined,
  occupation: undefined,
  accountType: undefined,
  netAnnualIncomeValue: undefined,
  netAssetsValue: undefined,
  netFinancialAssetsValue: undefined,
  appropriatenessQuestionnaireStatus: undefined,
  idResubmissionStatus: undefined,
  idResubmissionDelayCounter: undefined,
  idResubmissionDelayedUntil: undefined,
};

/** The user's own record and its settings. */
export const user: RestArea = {
  userGetUserAndVerificationTicket: (call): UserProfile => {
    const { profile } = callerOf(call);
    const address = Object.entries(profile.address).map(([part, text]) => [
      part,
      text === '' ? undefined : text,
    ]);
    return { ...UNSAID, ...profile, address: Object.fromEntries(address) };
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
    if (!isPicture(call.body.file)) refuse('This is no picture.');
    pictures(call.world).set(String(userId), call.body.file);
    profile.avatarUrl = `web/pictures/${userId}?${call.world.now()}`;
  },

  userUpdateAddress: (call) => {
    const { profile } = callerOf(call);
    profile.address = { ...profile.address, ...call.body };
  },

  userUpdateOccupation: (call) => {
    const { profile } = callerOf(call);
    profile.occupation = { ...profile.occupation, ...call.body };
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
