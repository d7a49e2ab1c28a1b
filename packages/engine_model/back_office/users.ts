/*
 * Describes the messages about users: lookup, registration, locking, two-factor checks,
 * permissions, settings, affiliate tags and login audits. Each class builds on `record`, which
 * also exposes the field map as `fields`, so one message can reuse another's fields without
 * inheriting from it. Requests identify users by number, name, email address or session token,
 * depending on the message. Times have no single form: some fields go through `asDate`, while
 * others stay text or numbers.
 */
import { OmsOption } from '../core/base_records';
import { asDate } from '../core/conversions';
import { boolean, field, nested, nestedList, number, text } from '../core/fields';
import { record } from '../core/record';

/**
 * The member names differ from the values: `ReadOnly` stands for "AccountReadOnly", so use the
 * value and not the name in messages.
 */
export enum ApUserPermission {
  AllowDeposit = 'Deposit',
  AllowWithdraw = 'Withdraw',
  AllowTrading = 'Trading',
  ReadOnly = 'AccountReadOnly',
}

/**
 * `dateTimeCreated`, `pendingCodeTime` and `lockedTime` go through `asDate`, but
 * `LockedUserInfo.lockedDateTime` stays text, so convert it before comparing lock times. The
 * record also carries `passwordHash` and `salt`, which matters wherever a whole user is logged or
 * passed on.
 */
export class UserInfo extends record({
  userId: number('UserId'),
  username: text('UserName'),
  email: text('Email'),
  passwordHash: text('PasswordHash'),
  pendingEmailCode: text('PendingEmailCode'),
  emailVerified: boolean('EmailVerified'),
  accountId: number('AccountId'),
  dateTimeCreated: field('DateTimeCreated', asDate),
  affiliateId: number('AffiliateId'),
  refererId: number('RefererId'),
  omsId: number('OMSId'),
  use2FA: boolean('Use2FA'),
  salt: text('Salt'),
  pendingCodeTime: field('PendingCodeTime', asDate),
  locked: boolean('Locked'),
  lockedTime: field('LockedTime', asDate),
  numberOfFailedAttempt: number('NumberOfFailedAttempt'),
  marginAcquisitionHalt: boolean('MarginAcquisitionHalt'),
  marginBorrowerEnabled: boolean('MarginBorrowerEnabled'),
  operatorId: number('OperatorId'),
}) {}

export class GetUserInfoRequest extends record({
  userId: number('UserId'),
  username: text('UserName'),
  email: text('Email'),
}) {}

/**
 * Takes its fields from `GetUserInfoRequest`, so a field added there is also added here.
 */
export class GetUserAccountsRequest extends record(GetUserInfoRequest.fields) {}

export class GetOmsUsersRequest extends record({
  omsId: number('OMSId'),
  startIndex: number('StartIndex'),
  limit: number('Limit'),
}) {}

export class Validate2FARequest extends record({
  type: text('TFaType'),
  code: text('Code'),
  userId: number('UserId'),
}) {}

export class Validate2FAResponse extends record({
  valid: boolean('TFaAuthenticated'),
}) {}

export class LockedUserInfo extends record({
  userId: number('UserId'),
  username: text('UserName'),
  email: text('Email'),
  lockedDateTime: text('LockedDateTime'),
}) {}

export class GetUserPermissionsRequest extends record({
  userId: number('UserId'),
}) {}

export class AddUserPermissionRequest extends record({
  userId: number('UserId'),
  permission: text('Permission'),
  value: text('Value'),
}) {}

export class RevokeUserPermissionRequest extends record({
  userId: number('UserId'),
  permission: text('Permission'),
}) {}

export class ResendVerificationEmailRequest extends record({
  email: text('Email'),
}) {}

export class RegisterUserInfo extends record({
  username: text('UserName'),
  email: text('Email'),
  passwordHash: text('PasswordHash'),
}) {
  /** `source` is optional because `transformResponse` calls the constructor without arguments. */
  constructor(source: { username?: string; email?: string; passwordHash?: string } = {}) {
    // Must come first, because a derived class can't use `this` before its parent's constructor
    // has run.
    super();
    // Without an argument, `source` is `{}`, so this and the next two assignments store undefined.
    this.username = source.username;
    this.email = source.email;
    this.passwordHash = source.passwordHash;
  }
}

/**
 * The engine's "UserInfo" is a `RegisterUserInfo` here, with just a name, an email address and a
 * password hash, and not the larger `UserInfo` record.
 */
export class RegisterUserRequest extends record({
  affiliateTag: text('AffiliateTag'),
  operatorId: number('OperatorId'),
  info: nested('UserInfo', RegisterUserInfo),
}) {}

export class GetUserBySessionTokenRequest extends record({
  ...OmsOption.fields,
  sessionToken: text('SessionToken'),
}) {}

export class GetUserConfigRequest extends record({
  userId: number('UserId'),
  username: text('UserName'),
}) {}

export class UserConfig extends record({
  key: text('Key'),
  value: text('Value'),
}) {}

export class SetUserConfigRequest extends record({
  config: nestedList('Config', UserConfig),
  userId: number('UserId'),
  username: text('UserName'),
}) {}

export class GetUserAffiliateCountRequest extends record({
  ...OmsOption.fields,
  userId: number('UserId'),
}) {}

export class GetUserAffiliateCountResponse extends record({
  count: number('Count'),
}) {}

export class CreateAffiliateTagRequest extends record({
  ...OmsOption.fields,
  userId: number('UserId'),
  affiliateId: number('AffiliateId'),
  affiliateTag: text('AffiliateTag'),
}) {}

export class GetAffiliateTagRequest extends record({
  ...OmsOption.fields,
  userId: number('UserId'),
}) {}

/**
 * Shares the field map of `CreateAffiliateTagRequest`, so a change to that request also changes
 * this response.
 */
export class GetAffiliateTagResponse extends record(CreateAffiliateTagRequest.fields) {}

/**
 * The range is given as text, but `UserLoginAuditsRecord.loginActionTime` is a number, so convert
 * one before comparing them.
 */
export class GetUserLoginAuditsRequest extends record({
  userId: number('UserId'),
  dateStart: text('DateStart'),
  dateEnd: text('DateEnd'),
}) {}

export class UserLoginAuditsRecord extends record({
  id: number('Id'),
  userId: number('UserId'),
  userName: text('UserName'),
  sessionId: text('SessionId'),
  loginActionResult: text('LoginActionResult'),
  loginActionTime: number('LoginActionTime'),
  ip: text('IpAddress'),
  device: text('Device'),
}) {}
