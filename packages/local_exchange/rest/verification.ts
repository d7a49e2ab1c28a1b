import type {
  UserAnnualInfoCheckRequest,
  UserPhoneChangeRequest,
  UserVerifyRequest,
} from '@/api/records/user';
import { sendMail } from '../mails';
import { records } from '../records';
import { isCode } from '../two_factor';
import type { RestArea, User, World } from '../types';
import { callerOf } from './caller';
import { createCode, takeCode } from './codes';
import { places } from './places';
import { refuse, requireFields } from './refuse';

/** Numbers that end so cannot be verified. */
const NO_SERVICE = '0004';
/** People of this name have an account already; for those of the other somebody else acts. */
const KNOWN = 'known';
const HELPED = 'helped';

const THREE_WEEKS = 21 * 86_400_000;

/** What the exchange has to know of everybody who trades. */
const PERSONAL = ['firstName', 'lastName', 'phoneNumber', 'dob', 'address', 'occupation', 'accountType'];
const FINANCIAL = ['netAnnualIncomeValue', 'netAssetsValue', 'netFinancialAssetsValue'];

/** A code proves the number that it was sent to, and no other. */
const purposeOf = (phoneNumber: unknown) => `phone ${String(phoneNumber).replace(/\D/g, '')}` as const;

/** With which the check of documents works, and for whom. */
const kitTokens = (world: World) => records(world, 'kit tokens', () => new Map<string, User>());

/** With which somebody shows new documents. */
const resubmissionToken = (userId: number) => `resubmission-token-${userId}`;

/** Who the user is: phone, identity and the yearly review. */
export const verification: RestArea = {
  ...places,

  userPhoneSendCode: (call) => {
    const { phoneNumber, channel } = call.body;
    const digits = phoneNumber.replace(/[\s()-]/g, '');
    if (!/^\+(1\d{10}|[2-9]\d{4,14})$/.test(digits)) refuse('This is no phone number.');
    if (digits.endsWith(NO_SERVICE)) refuse('This number cannot be verified.', 'SYS0004');
    const code = createCode(call.world, purposeOf(phoneNumber), callerOf(call));
    sendMail(call.world, {
      to: phoneNumber,
      subject: channel === 'call' ? 'Call' : 'Text message',
      code,
      text: `Your QOVA code is ${code}.`,
    });
  },

  userPhoneChange: (call) => {
    const user = callerOf(call);
    const { phoneNumber, phoneCode, mfaCode }: UserPhoneChangeRequest = call.body;
    if (user.twoFactorOn && !isCode(user.twoFactorSecret, mfaCode, call.world.now()))
      refuse('The authentication code is wrong.', 'AUTH002');
    takeCode(call.world, purposeOf(phoneNumber), user, phoneCode);
    Object.assign(user.profile, {
      phoneNumber,
      lastPhoneChangeDate: new Date(call.world.now()).toISOString(),
    });
  },

  userVerify: (call) => {
    const user = callerOf(call);
    const { code, platformReference: _, sin: __, ...data }: UserVerifyRequest = call.body;
    requireFields(data, [...PERSONAL, ...FINANCIAL]);
    takeCode(call.world, purposeOf(data.phoneNumber), user, code);
    const name = data.lastName?.trim().toLowerCase();
    if (name === KNOWN) refuse('There is an account for this person.', 'USR0008');
    if (name === HELPED) refuse('Somebody else seems to act for this person.', 'USR0006');
    Object.assign(user.profile, data, {
      verificationTicket: { status: 'PENDING', verificationResults: [{ phoneNumber: data.phoneNumber }] },
      verificationTicketId: `ticket-${user.userId}`,
      appropriatenessQuestionnaireStatus: 'PENDING',
      stakingQuestionnaireStatus: 'PENDING',
      userInfoCheckedAt: new Date(call.world.now()).toISOString(),
    });
  },

  userGetVerificationLink: (call) => {
    const user = callerOf(call);
    const token = `kit-token-${user.userId}-${call.world.now()}`;
    kitTokens(call.world).set(token, user);
    return token;
  },

  /** The documents have been looked at. The ticket's id opens the check, which then needs a token of its own. */
  identityCheck: (call) => {
    const { token } = call.body;
    const asked = call.world.users.find(({ userId }) => resubmissionToken(userId) === token);
    if (asked) {
      asked.profile.idResubmissionStatus = undefined;
      return;
    }
    const user = kitTokens(call.world).get(token) ?? refuse('The token has expired.', 'SYS0002', 401);
    const { appropriatenessQuestionnaireStatus, verificationTicket } = user.profile;
    const isAssessed = ['COMPLETED', 'ADMIN_REVIEW'].includes(appropriatenessQuestionnaireStatus ?? '');
    if (!isAssessed || !verificationTicket.verificationResults?.length)
      refuse('Something else has to be done first.');
    verificationTicket.status = 'VERIFIED';
    user.verificationLevel = 2;
  },

  userAnnualInfoCheck: (call) => {
    const user = callerOf(call);
    const { code, ...data }: UserAnnualInfoCheckRequest = call.body;
    requireFields(data, PERSONAL);
    const purpose = purposeOf(data.phoneNumber);
    if (purpose !== purposeOf(user.profile.phoneNumber)) takeCode(call.world, purpose, user, code);
    Object.assign(user.profile, data, { userInfoCheckedAt: new Date(call.world.now()).toISOString() });
  },

  userDelayIdResubmission: (call) => {
    const { profile } = callerOf(call);
    profile.idResubmissionDelayCounter = (profile.idResubmissionDelayCounter ?? 0) + 1;
    profile.idResubmissionDelayedUntil = new Date(call.world.now() + THREE_WEEKS).toISOString();
  },

  userGetIdResubmissionToken: (call) => {
    const { userId, profile } = callerOf(call);
    return profile.idResubmissionStatus === 'PENDING' ? resubmissionToken(userId) : undefined;
  },
};
