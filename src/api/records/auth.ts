import type { EmailVerificationType } from '../enums/user';

export type PublicUserInfo = { exists?: boolean; closed?: boolean; emailVerified?: boolean };

export type SignInRequest = {
  /** "android" or "ios". */
  platform: string;
  /** Token for push messages to this device. */
  deviceToken: string;
  /** The engine's session token. */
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
