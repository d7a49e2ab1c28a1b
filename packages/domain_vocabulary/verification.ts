import { type CodeOf, enumeration } from './enumeration';

/** A user's verification level in the back end. The trading engine has separate levels with different numbers. */
export enum VerificationLevel {
  NotVerified = 0,
  PartiallyVerified = 1,
  Verified = 2,
}

export enum UserRiskRating {
  Low = 0,
  Medium = 1,
  High = 2,
}

export const VerificationTicketAcceptor = enumeration(['ADMIN', 'SYSTEM']);
export type VerificationTicketAcceptor = CodeOf<typeof VerificationTicketAcceptor>;

export const RollbackVerificationReason = {
  NonCanadianResidence: 'NON_CANADIAN_RESIDENCE',
  BadPOI: 'BAD_POI',
  InvalidPhoneNumber: 'INVALID_PHONE_NUMBER',
  VpnOrPoxy: 'VPN_OR_PROXY',
} as const;
export type RollbackVerificationReason = CodeOf<typeof RollbackVerificationReason>;

/** Kinds of matching data that suggest that two accounts belong to the same person. */
export const DuplicateUserType = {
  PhoneNumber: 'PHONE_NUMBER',
  UserInfo: 'USER_INFO',
  SumSub: 'SUMSUB',
} as const;
export type DuplicateUserType = CodeOf<typeof DuplicateUserType>;

export const MfaResetRequestStatus = enumeration([
  'EMAIL_SENT',
  'EMAIL_CONFIRMED',
  'PROCESSING',
  'AWAITING_CONFIRMATION',
  'ACCEPTED',
  'REJECTED',
]);
export type MfaResetRequestStatus = CodeOf<typeof MfaResetRequestStatus>;

/**
 * The checks of a user's phone number, email address, identity and other data have separate error codes. Some codes,
 * such as "NAME_MISMATCH", occur in several enumerations with different meanings.
 */

export const PhoneValidationErrorCodes = {
  ServiceUnavailable: 'SERVICE_UNAVAILABLE',
  VerificationError: 'PHONE_VERIFICATION_ERROR',
  PhoneNumberIsNotAllowed: 'PHONE_NUMBER_IS_NOT_ALLOWED',
  UnsupportedLineType: 'UNSUPPORTED_LINE_TYPE',
  Blacklisted: 'BLACKLISTED',
  PhoneIsInactive: 'PHONE_IS_INACTIVE',
  Fraud: 'FRAUD',
  NameMismatch: 'NAME_MISMATCH',
} as const;
export type PhoneValidationErrorCodes = CodeOf<typeof PhoneValidationErrorCodes>;

export const UserDataValidationErrorCodes = enumeration([
  'INVALID_COUNTRY_OF_RESIDENCE',
  'TOO_YOUNG',
  'TOO_OLD',
]);
export type UserDataValidationErrorCodes = CodeOf<typeof UserDataValidationErrorCodes>;

export const EmailValidationErrorCodes = {
  ServiceUnavailable: 'SERVICE_UNAVAILABLE',
  VerificationError: 'EMAIL_VERIFICATION_ERROR',
  Invalid: 'INVALID_EMAIL',
  Disposable: 'DISPOSABLE_EMAIL',
} as const;
export type EmailValidationErrorCodes = CodeOf<typeof EmailValidationErrorCodes>;

export const IdentityValidationErrorCodes = enumeration([
  'VERIFICATION_NOT_COMPLETED',
  'DOB_MISMATCH',
  'NAME_MISMATCH',
]);
export type IdentityValidationErrorCodes = CodeOf<typeof IdentityValidationErrorCodes>;

export const IpValidationErrorCodes = {
  ServiceUnavailable: 'SERVICE_UNAVAILABLE',
  VerificationError: 'IP_VERIFICATION_ERROR',
  Vpn: 'VPN',
  Tor: 'TOR',
  Proxy: 'PROXY',
  Crawler: 'CRAWLER',
} as const;
export type IpValidationErrorCodes = CodeOf<typeof IpValidationErrorCodes>;
