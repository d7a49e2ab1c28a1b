/*
 * Reads and changes the caller's profile, which `getCaller` supplies. Updates write straight to
 * that profile, and most merge or replace only the parts that were sent. The investment limit is
 * the exception: it is worked out for the caller's account and one instrument.
 */
import type { AccountComplianceAmount, UserProfile, UserUpdateUserInfoRequest } from '@/api/records/user';
import { getRemainingInvestment } from '../investment_limit';
import type { RestArea } from '../types';
import { getAccountId, getCaller } from './caller';
import { refuse } from './refuse';
import { getImages, isImage } from './web_site';

/** Fields that every user's record contains, even if they have no value. */
const EMPTY_FIELDS: Partial<UserProfile> = {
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

/** REST operations for the signed-in user's own record and settings. */
export const user: RestArea = {
  userGetUserAndVerificationTicket: (call): UserProfile => {
    const { profile } = getCaller(call);
    const address = Object.entries(profile.address).map(([part, text]) => [
      part,
      text === '' ? undefined : text,
    ]);
    // The order matters: the profile's values override the empty defaults. The address is a
    // converted copy, so the stored profile keeps its empty texts.
    return { ...EMPTY_FIELDS, ...profile, address: Object.fromEntries(address) };
  },

  userUpdateUserInfo: (call) => {
    const { favoriteInstruments, favoriteProducts, disableTradeConfirmation }: UserUpdateUserInfoRequest =
      call.body;
    const { profile } = getCaller(call);
    // A missing or malformed list is ignored and the old one stays. An empty list is valid and
    // clears the favorites.
    if (isListOfIds(favoriteInstruments)) profile.favoriteInstruments = favoriteInstruments;
    if (isListOfIds(favoriteProducts)) profile.favoriteProducts = favoriteProducts;
    // Tests the type and not the truth of the value, so that `false` is stored too.
    if (typeof disableTradeConfirmation === 'boolean')
      profile.disableTradeConfirmation = disableTradeConfirmation;
  },

  userUpdateNotificationPreferences: (call) => {
    const preferences: Record<string, boolean> = getCaller(call).profile.notificationPreferences;
    for (const [key, isEnabled] of Object.entries(call.body)) {
      // Only preferences that the profile already has can be set, so a request can't add new keys.
      if (!(key in preferences) || typeof isEnabled !== 'boolean') refuse('Unknown preference.');
      preferences[key] = isEnabled;
    }
  },

  /**
   * Stores the user's profile picture. The user's record then contains the path of the picture on the exchange's
   * website.
   */
  userUpdateAvatar: (call) => {
    const { userId, profile } = getCaller(call);
    if (!isImage(call.body.file)) refuse('This is no picture.');
    getImages(call.world).set(String(userId), call.body.file);
    // The time in the query changes the address with each upload, so a browser doesn't show a
    // cached older picture.
    profile.avatarUrl = `web/pictures/${userId}?${call.world.now()}`;
  },

  userUpdateAddress: (call) => {
    const { profile } = getCaller(call);
    // Parts of the address that the request leaves out keep their values.
    profile.address = { ...profile.address, ...call.body };
  },

  userUpdateOccupation: (call) => {
    const { profile } = getCaller(call);
    // Also works for the first update, because spreading an undefined occupation adds no fields.
    profile.occupation = { ...profile.occupation, ...call.body };
  },

  /** Returns how much more of an asset the account may buy before it reaches its investment limit. */
  getAccountComplianceAmount: (call): AccountComplianceAmount => {
    const instrumentId = Number(call.query.get('instrumentId'));
    const instrument = call.world.config.instruments.find((one) => one.instrumentId === instrumentId);
    if (!instrument) refuse('Unknown instrument.', 'SYS0003', 404);
    const left = getRemainingInvestment(call.world, getAccountId(call), instrument);
    // If there is no remaining investment to report, the amount is -1 and the quantity 0. A
    // used-up limit still gives an amount of 0, since `??` replaces only null and undefined.
    return { amount: left?.amount.toNumber() ?? -1, quantity: left?.quantity.toNumber() ?? 0 };
  },
};

/**
 * One entry of another type rejects the whole list: `[1, '2']` fails.
 */
const isListOfIds = (value: unknown): value is number[] =>
  Array.isArray(value) && value.every((id) => typeof id === 'number');
