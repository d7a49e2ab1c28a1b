import type { EmailVerificationType } from '../enums/user';

export type PublicUserInfo = { exists?: boolean; closed?: boolean; emailVerified?: boolean };

export type SignInRequest = {
  /** Operating system of the device: "android" or "ios". */
  platform: string;
  /** The token with which the push service reaches this device. */
  deviceToken: string;
  /** Session token of the trading engine. */
  token: string;
};

export type SignUpRequest = {
  countryCode: string;
  email: string;
  firstName: string;
  lastName: string;
  password: string;
  username: string;
  receiveMarketingEmails: boolean;
  affiliateTag?: string;
  promoCode?: string;
};

export type VerifyEmailRequest = { code: string; username: string; type: EmailVerificationType };
