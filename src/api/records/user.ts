import type { UserTypeOfBusiness } from '../enums/occupations';
import type {
  AppropriatenessQuestionnaireStatus,
  EmploymentType,
  IdResubmissionStatus,
  PlatformReferenceType,
  PolicyType,
  SourceOfIncome,
  TwilioChannel,
  UserAccountType,
  UserNetAnnualIncomeValue,
  UserNetAssetsValue,
  UserNetFinancialAssetsValue,
  UserPermission,
  VerificationTicketStatus,
} from '../enums/user';

/** A user's address. `residentialAddress` contains all its parts on one line. */
export type UserAddress = {
  residentialAddress: string;
  country: string;
  countryCode: string;
  province: string;
  city: string;
  postalCode: string;
  street: string;
  building: string;
  unit: string;
  /** A field that only the back end sets. The app must not send it. */
  unverified?: unknown;
};

/** An address that the app can send. It lacks the field `unverified`, which only the back end sets. */
export type SentAddress = Omit<UserAddress, 'unverified'> & { unverified?: never };

/**
 * A user's occupation. Employed and self-employed users have an employer, a job and an industry. All other users have a
 * source of income.
 */
export type UserOccupation = {
  employmentType: EmploymentType;
  employerName?: string;
  jobTitle?: string;
  typeOfBusiness?: UserTypeOfBusiness;
  sourceOfIncome?: SourceOfIncome;
};

/** Purpose for which the user has opened the account. */
export type AccountPurpose = UserAccountType | 'LIQUIDATING_ICO_PROCEEDS';

export type VerificationTicket = {
  status: VerificationTicketStatus;
  potentiallyVulnerable?: boolean;
  verificationResults?: unknown[];
};

export type NotificationPreferences = {
  newsletters: boolean;
  newProductsAndPromotionsEmail: boolean;
  newBlogPostEmail: boolean;
  monthlyPortfolioUpdatesEmail: boolean;
  surveyEmail: boolean;
  accountNotificationsEmail: boolean;
  tradeNotificationsEmail: boolean;
  recurringPurchasesEmail: boolean;
};

/** The back end's record of the signed-in user. */
export type UserProfile = {
  /** The user's id in the trading engine. */
  userId: number;
  firstName?: string;
  lastName?: string;
  middleName?: string;
  /** Date of birth in the format "YYYY-MM-DD". */
  dob?: string;
  createdAt?: string;
  phoneNumber?: string;
  address: UserAddress;
  lastPhoneChangeDate?: string;
  lastEmailChangeDate?: string;
  occupation?: UserOccupation;
  accountType?: AccountPurpose;
  netAnnualIncomeValue?: UserNetAnnualIncomeValue;
  netAssetsValue?: UserNetAssetsValue;
  netFinancialAssetsValue?: UserNetFinancialAssetsValue;
  verificationTicket: VerificationTicket;
  /**
   * Access token for starting the check of identity documents. When the token expires, the app requests a new one with
   * `userGetVerificationLink`.
   */
  verificationTicketId?: string;
  totalTrustedContacts?: number;
  appropriatenessQuestionnaireStatus?: AppropriatenessQuestionnaireStatus;
  /**
   * State of the staking assessment. Undefined if the user doesn't need it, and null if the user hasn't taken it yet.
   */
  stakingQuestionnaireStatus?: AppropriatenessQuestionnaireStatus | null;
  /** Time of the last profile review. The next review is due a year later. If the time is missing, no review is due. */
  userInfoCheckedAt?: string;
  /** "PENDING" while the user has to submit new identity documents. */
  idResubmissionStatus?: IdResubmissionStatus;
  idResubmissionDelayCounter?: number;
  idResubmissionDelayedUntil?: string;
  unacknowledgedPolicies?: PolicyType[];
  permissions?: UserPermission[];
  favoriteInstruments: number[];
  favoriteProducts: number[];
  /** True if the app shows a confirmation before each order, despite the field's name. */
  disableTradeConfirmation?: boolean;
  notificationPreferences: NotificationPreferences;
  /** Address of the profile picture: empty, an absolute URL, or a path on the exchange's website. */
  avatarUrl?: string;
  affiliateLink?: string;
};

export type UserUpdateUserInfoRequest = Partial<
  Pick<UserProfile, 'favoriteInstruments' | 'favoriteProducts' | 'disableTradeConfirmation'>
>;

type PersonalData = {
  firstName: string;
  lastName: string;
  phoneNumber: string;
  dob: string;
  address: SentAddress;
  occupation: UserOccupation;
  accountType: AccountPurpose;
};

/** Ranges of the user's income and assets. */
export type UserFinances = Pick<
  UserProfile,
  'netAnnualIncomeValue' | 'netAssetsValue' | 'netFinancialAssetsValue'
>;

/**
 * Data that the user sends in the yearly profile review. `code` is only required for a changed phone number. Unchanged
 * ranges of income and assets are omitted.
 */
export type UserAnnualInfoCheckRequest = PersonalData & UserFinances & { code?: string };

export type UserVerifyRequest = PersonalData &
  UserFinances & {
    /** The verification code that the user has received on the phone. */
    code: string;
    middleName: string;
    platformReference: { platformReferenceType: PlatformReferenceType };
    sin: string;
  };

export type UserPhoneSendCodeRequest = { channel: TwilioChannel; phoneNumber: string };

export type UserPhoneChangeRequest = { phoneNumber: string; phoneCode: string; mfaCode: string };

/** How much of an instrument's asset the account may still buy. */
export type AccountComplianceAmount = {
  /** Amount that the account may still spend on an instrument's asset, or -1 if the account has no investment limit. */
  amount: number;
  quantity: number;
};
