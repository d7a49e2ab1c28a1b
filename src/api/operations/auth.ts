import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import type { PublicUserInfo, SignInRequest, SignUpRequest, VerifyEmailRequest } from '../records/auth';
import { body, op, optionalBody, path, query } from './operation';

export const authOperations = {
  authBusinessesConfirmAuthorizedRepresentativeEmail: op<[body?: object]>(
    'POST',
    '/auth/businesses/confirm-authorized-representative',
    optionalBody,
  ),
  authBusinessesConfirmCompanyShareholderEmail: op<[body?: object]>(
    'POST',
    '/auth/businesses/confirm-business-company-shareholder',
    optionalBody,
  ),
  authBusinessesConfirmEmail: op<[body?: object]>('POST', '/auth/businesses/confirm-business', optionalBody),
  authBusinessesConfirmIndividualEmail: op<[body?: object]>(
    'POST',
    '/auth/businesses/confirm-business-individual',
    optionalBody,
  ),
  authBusinessesLogin: op<[email: string, password: string]>(
    'GET',
    '/auth/businesses/login',
    query('email'),
    query('password'),
  ),
  authBusinessesRefresh: op<[refreshToken: string]>('GET', '/auth/businesses/refresh', query('refreshToken')),
  authBusinessesRegister: op<[createBusinessRequest: object]>(
    'POST',
    '/auth/businesses/register',
    body('createBusinessRequest'),
  ),
  authBusinessesResetPasswordRequest: op<[businessResetPasswordRequest: object]>(
    'POST',
    '/auth/businesses/reset-password-request',
    body('businessResetPasswordRequest'),
  ),
  authBusinessesSetNewPassword: op<[businessSetNewPasswordRequest: object]>(
    'POST',
    '/auth/businesses/set-new-password',
    body('businessSetNewPasswordRequest'),
  ),
  authConfirmResetMfaCode: op<[body?: { code: string; email: string }]>(
    'POST',
    '/auth/mfa/reset/code',
    optionalBody,
  ),
  authConfirmUserEmail: op<[body?: object]>('POST', '/auth/confirm-email', optionalBody),
  authConfirmWithdraw: op<[body?: object]>('POST', '/auth/confirm-withdraw', optionalBody),
  authGetPublicUserInfo: op<[username: string], PublicUserInfo>(
    'GET',
    '/auth/user/{username}',
    path('username'),
  ),
  authRefresh: op<[body?: { token: string }], { accessToken: string }>('POST', '/auth/refresh', optionalBody),
  authRemindUsername: op<[body?: object]>('POST', '/auth/remind-username', optionalBody),
  authResetPasswordRequest: op<[body?: { email: string }]>('POST', '/auth/reset-password', optionalBody),
  authSendResetMfaEmail: op<[body?: { email: string }]>('POST', '/auth/mfa/reset/email', optionalBody),
  authSetNewPassword: op<[body?: object]>('POST', '/auth/set-new-password', optionalBody),
  authSignIn: op<[body?: SignInRequest], { accessToken: string }>('POST', '/auth/sign-in', optionalBody),
  authSignUp: op<[body?: SignUpRequest]>('POST', '/auth/sign-up', optionalBody),
  authValidatePromoCode: op<[code: string]>('GET', '/auth/promo-code', query('code')),
  resendUserEmailConfirmation: op<[body?: { username: string }]>(
    'POST',
    '/auth/verify/email/resend-user-email-confirmation',
    optionalBody,
  ),
  verifyEmail: op<[body?: VerifyEmailRequest], { accepted: boolean }>(
    'POST',
    '/auth/verify/email/submit',
    optionalBody,
  ),
};

export const AuthApiParamCreator = paramCreator(authOperations);
export const AuthApiFp = functionalLayer(authOperations);
export const AuthApiFactory = factory(authOperations);
export class AuthApi extends apiClass(authOperations) {}
