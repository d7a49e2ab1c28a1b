import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import type {
  AccountComplianceAmount,
  NotificationPreferences,
  SentAddress,
  UserAnnualInfoCheckRequest,
  UserOccupation,
  UserPhoneChangeRequest,
  UserPhoneSendCodeRequest,
  UserProfile,
  UserUpdateUserInfoRequest,
  UserVerifyRequest,
} from '../records/user';
import { body, op, optionalBody, query } from './operation';

export const userOperations = {
  getAccountComplianceAmount: op<[accountId: number, instrumentId: number], AccountComplianceAmount>(
    'GET',
    '/user/account-compliance-amount',
    query('accountId'),
    query('instrumentId'),
  ),
  updateUserDeviceToken: op<[body?: object]>('PATCH', '/user/device-token', optionalBody),
  userAcknowledgeVerificationTicket: op('PATCH', '/user/verification-ticket'),
  userAnnualInfoCheck: op<[userAnnualInfoCheckRequest: UserAnnualInfoCheckRequest]>(
    'PATCH',
    '/user/yearly-info-check',
    body('userAnnualInfoCheckRequest'),
  ),
  userCloseAccount: op<[userCloseAccountRequest: object]>(
    'POST',
    '/user/close-account',
    body('userCloseAccountRequest'),
  ),
  userDelayIdResubmission: op('PATCH', '/user/delay-id-resubmission'),
  userEmailChange: op<[userEmailChangeRequest: object]>(
    'PATCH',
    '/user/email/change',
    body('userEmailChangeRequest'),
  ),
  userEmailChangeSendCode: op<[userEmailSendCodeRequest: object]>(
    'POST',
    '/user/email/change/send-code',
    body('userEmailSendCodeRequest'),
  ),
  userGetIdResubmissionToken: op<[], string>('GET', '/user/id-resubmission-token2'),
  userGetPendingDeals: op('GET', '/user/pending-deals'),
  userGetUserAndVerificationTicket: op<[], UserProfile>('GET', '/user'),
  userGetVerificationLink: op<[], string>('GET', '/user/verification-link2'),
  userGetVerificationTicket: op('GET', '/user/verification-ticket'),
  userGetWithdrawalAfterLoginDelay: op('GET', '/user/withdraw-after-login-delay'),
  userIsAllowedToRequestDataDeletion: op('GET', '/user/is-allowed-to-request-data-deletion'),
  userPhoneChange: op<[userPhoneChangeRequest: UserPhoneChangeRequest]>(
    'PATCH',
    '/user/phone/change',
    body('userPhoneChangeRequest'),
  ),
  userPhoneSendCode: op<[userPhoneSendCodeRequest: UserPhoneSendCodeRequest]>(
    'POST',
    '/user/phone/send-code',
    body('userPhoneSendCodeRequest'),
  ),
  userUpdateAddress: op<[userUpdateUserAddressRequest: SentAddress]>(
    'PATCH',
    '/user/update-address',
    body('userUpdateUserAddressRequest'),
  ),
  userUpdateAvatar: op<[uploadUserAvatarRequest: { file: string }]>(
    'PATCH',
    '/user/avatar',
    body('uploadUserAvatarRequest'),
  ),
  userUpdateNotificationPreferences: op<
    [updateUserNotificationPreferencesRequest: Partial<NotificationPreferences>]
  >('PATCH', '/user/notification/preferences', body('updateUserNotificationPreferencesRequest')),
  userUpdateOccupation: op<[userUpdateOccupationRequest: UserOccupation]>(
    'PATCH',
    '/user/update-occupation',
    body('userUpdateOccupationRequest'),
  ),
  userUpdateUserInfo: op<[userUpdateUserInfoRequest: UserUpdateUserInfoRequest]>(
    'PATCH',
    '/user',
    body('userUpdateUserInfoRequest'),
  ),
  userVerify: op<[userVerifyRequest: UserVerifyRequest]>('PATCH', '/user/verify', body('userVerifyRequest')),
};

export const UserApiParamCreator = paramCreator(userOperations);
export const UserApiFp = functionalLayer(userOperations);
export const UserApiFactory = factory(userOperations);
export class UserApi extends apiClass(userOperations) {}
