import type {
  UserAnnualInfoCheckRequest,
  UserPhoneChangeRequest,
  UserVerifyRequest,
} from '@/api/records/user';
import { sendMail } from '../mails';
import { isCode } from '../two_factor';
import type { RestArea } from '../types';
import { callerOf } from './caller';
import { createCode, takeCode } from './codes';
import { refuse } from './refuse';

/** Numbers that end so are refused, for each of the ways in which the app explains it. */
const NO_SERVICE = '0004';
const TAKEN = '0008';
const VULNERABLE = '0006';

/** Who the user is: phone, identity and the yearly review. */
export const verification: RestArea = {
  userPhoneSendCode: (call) => {
    const { phoneNumber, channel } = call.body;
    if (!/^\+1\d{10}$/.test(phoneNumber)) refuse('This is no Canadian phone number.');
    if (phoneNumber.endsWith(NO_SERVICE)) refuse('This number cannot be verified.', 'SYS0004');
    const code = createCode(call.world, 'phone', callerOf(call));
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
    takeCode(call.world, 'phone', user, phoneCode);
    Object.assign(user.profile, {
      phoneNumber,
      lastPhoneChangeDate: new Date(call.world.now()).toISOString(),
    });
  },

  userVerify: (call) => {
    const user = callerOf(call);
    const { code, platformReference: _, sin: __, ...data }: UserVerifyRequest = call.body;
    takeCode(call.world, 'phone', user, code);
    if (data.phoneNumber?.endsWith(TAKEN)) refuse('There is an account for this person.', 'USR0008');
    if (data.phoneNumber?.endsWith(VULNERABLE)) refuse('Your information is under review.', 'USR0006');
    Object.assign(user.profile, data, {
      verificationTicket: { status: 'PENDING', verificationResults: [{ phoneNumber: data.phoneNumber }] },
      verificationTicketId: `ticket-${user.userId}`,
      appropriatenessQuestionnaireStatus: 'PENDING',
      stakingQuestionnaireStatus: 'PENDING',
      userInfoCheckedAt: new Date(call.world.now()).toISOString(),
    });
  },

  /** Asked for while the documents are being checked, which here takes no longer than this. */
  userGetVerificationLink: (call) => `kit-token-${callerOf(call).userId}-${call.world.now()}`,

  userAnnualInfoCheck: (call) => {
    const user = callerOf(call);
    const { code, ...data }: UserAnnualInfoCheckRequest = call.body;
    if (data.phoneNumber !== user.profile.phoneNumber) takeCode(call.world, 'phone', user, code);
    Object.assign(user.profile, data, { userInfoCheckedAt: new Date(call.world.now()).toISOString() });
  },

  userDelayIdResubmission: (call) => {
    const { profile } = callerOf(call);
    profile.idResubmissionDelayCounter = (profile.idResubmissionDelayCounter ?? 0) + 1;
    profile.idResubmissionDelayedUntil = new Date(call.world.now() + 14 * 86_400_000).toISOString();
  },

  userGetIdResubmissionToken: (call) => {
    const { userId, profile } = callerOf(call);
    return profile.idResubmissionStatus === 'PENDING' ? `resubmission-token-${userId}` : undefined;
  },
};
