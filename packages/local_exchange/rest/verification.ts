import type {
  UserAnnualInfoCheckRequest,
  UserPhoneChangeRequest,
  UserVerifyRequest,
} from '@/api/records/user';
import { sendMail } from '../mails';
import { getRecords } from '../records';
import { isValidCode } from '../two_factor';
import type { RestArea, User, World } from '../types';
import { getCaller } from './caller';
import { createCode, redeemCode } from './codes';
import { places } from './places';
import { refuse, requireFields } from './refuse';

/** Last four digits of phone numbers whose verification always fails, so that tests can cause this failure. */
const UNVERIFIABLE_ENDING = '0004';
/**
 * Test customers with these last names fail the verification: "known" because the customer already has an account, and
 * "helped" because somebody else seems to act for the customer.
 */
const DUPLICATE_NAME = 'known';
const REPRESENTED_NAME = 'helped';

const THREE_WEEKS = 21 * 86_400_000;

/** Fields of a user's record that must be filled in before the user can trade. */
const PERSONAL = ['firstName', 'lastName', 'phoneNumber', 'dob', 'address', 'occupation', 'accountType'];
const FINANCIAL = ['netAnnualIncomeValue', 'netAssetsValue', 'netFinancialAssetsValue'];

/**
 * Returns the purpose for which a phone verification code is valid: to confirm one phone number. The code can't confirm
 * a different number.
 */
const getPurpose = (phoneNumber: unknown) => `phone ${String(phoneNumber).replace(/\D/g, '')}` as const;

/** Returns a map of users by their token for submitting identity documents. */
const getDocumentCheckTokens = (world: World) =>
  getRecords(world, 'kit tokens', () => new Map<string, User>());

/** Returns the token with which a customer can submit new identity documents. */
const getResubmissionToken = (userId: number) => `resubmission-token-${userId}`;

/** REST operations for verifying phone numbers and identities, and for the yearly review of a customer's profile. */
export const verification: RestArea = {
  ...places,

  userPhoneSendCode: (call) => {
    const { phoneNumber, channel } = call.body;
    const digits = phoneNumber.replace(/[\s()-]/g, '');
    if (!/^\+(1\d{10}|[2-9]\d{4,14})$/.test(digits)) refuse('This is no phone number.');
    if (digits.endsWith(UNVERIFIABLE_ENDING)) refuse('This number cannot be verified.', 'SYS0004');
    const code = createCode(call.world, getPurpose(phoneNumber), getCaller(call));
    sendMail(call.world, {
      to: phoneNumber,
      subject: channel === 'call' ? 'Call' : 'Text message',
      code,
      text: `Your QOVA code is ${code}.`,
    });
  },

  userPhoneChange: (call) => {
    const user = getCaller(call);
    const { phoneNumber, phoneCode, mfaCode }: UserPhoneChangeRequest = call.body;
    if (user.twoFactorOn && !isValidCode(user.twoFactorSecret, mfaCode, call.world.now()))
      refuse('The authentication code is wrong.', 'AUTH002');
    redeemCode(call.world, getPurpose(phoneNumber), user, phoneCode);
    Object.assign(user.profile, {
      phoneNumber,
      lastPhoneChangeDate: new Date(call.world.now()).toISOString(),
    });
  },

  userVerify: (call) => {
    const user = getCaller(call);
    const { code, platformReference: _, sin: __, ...data }: UserVerifyRequest = call.body;
    requireFields(data, [...PERSONAL, ...FINANCIAL]);
    redeemCode(call.world, getPurpose(data.phoneNumber), user, code);
    const name = data.lastName?.trim().toLowerCase();
    if (name === DUPLICATE_NAME) refuse('There is an account for this person.', 'USR0008');
    if (name === REPRESENTED_NAME) refuse('Somebody else seems to act for this person.', 'USR0006');
    Object.assign(user.profile, data, {
      verificationTicket: { status: 'PENDING', verificationResults: [{ phoneNumber: data.phoneNumber }] },
      verificationTicketId: `ticket-${user.userId}`,
      appropriatenessQuestionnaireStatus: 'PENDING',
      stakingQuestionnaireStatus: 'PENDING',
      userInfoCheckedAt: new Date(call.world.now()).toISOString(),
    });
  },

  userGetVerificationLink: (call) => {
    const user = getCaller(call);
    const token = `kit-token-${user.userId}-${call.world.now()}`;
    getDocumentCheckTokens(call.world).set(token, user);
    return token;
  },

  /**
   * Completes the identity check without any documents if the client sends a valid token. The token in the user's
   * record (`verificationTicketId`) always counts as expired, to test that clients request a new one.
   */
  identityCheck: (call) => {
    const { token } = call.body;
    const resubmittingUser = call.world.users.find(({ userId }) => getResubmissionToken(userId) === token);
    if (resubmittingUser) {
      resubmittingUser.profile.idResubmissionStatus = undefined;
      return;
    }
    const user =
      getDocumentCheckTokens(call.world).get(token) ?? refuse('The token has expired.', 'SYS0002', 401);
    const { appropriatenessQuestionnaireStatus, verificationTicket } = user.profile;
    const isAssessed = ['COMPLETED', 'ADMIN_REVIEW'].includes(appropriatenessQuestionnaireStatus ?? '');
    if (!isAssessed || !verificationTicket.verificationResults?.length)
      refuse('Something else has to be done first.');
    verificationTicket.status = 'VERIFIED';
    user.verificationLevel = 2;
  },

  userAnnualInfoCheck: (call) => {
    const user = getCaller(call);
    const { code, ...data }: UserAnnualInfoCheckRequest = call.body;
    requireFields(data, PERSONAL);
    const purpose = getPurpose(data.phoneNumber);
    if (purpose !== getPurpose(user.profile.phoneNumber)) redeemCode(call.world, purpose, user, code);
    Object.assign(user.profile, data, { userInfoCheckedAt: new Date(call.world.now()).toISOString() });
  },

  userDelayIdResubmission: (call) => {
    const { profile } = getCaller(call);
    profile.idResubmissionDelayCounter = (profile.idResubmissionDelayCounter ?? 0) + 1;
    profile.idResubmissionDelayedUntil = new Date(call.world.now() + THREE_WEEKS).toISOString();
  },

  userGetIdResubmissionToken: (call) => {
    const { userId, profile } = getCaller(call);
    return profile.idResubmissionStatus === 'PENDING' ? getResubmissionToken(userId) : undefined;
  },
};
