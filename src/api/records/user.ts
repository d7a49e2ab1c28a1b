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

/** The user's address. `residentialAddress` is the complete address on one line. */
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
  /** Set by the back end only. */
  unverified?: unknown;
};

/** An address without the field that only the back end may set. */
export type SentAddress = Omit<UserAddress, 'unverified'> & { unverified?: never };

/** Employed users have an employer, a job and an industry. All others have a source of income. */
export type UserOccupation = {
  employmentType: EmploymentType;
  employerName?: string;
  jobTitle?: string;
  typeOfBusiness?: UserTypeOfBusiness;
  sourceOfIncome?: SourceOfIncome;
};

/** Purpose of the account. */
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
  /** The engine's id of the user. */
  userId: number;
  firstName?: string;
  lastName?: string;
  middleName?: string;
  /** Birth date, "YYYY-MM-DD". */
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
  /** First access token for the identity-verification SDK. */
  verificationTicketId?: string;
  totalTrustedContacts?: number;
  appropriatenessQuestionnaireStatus?: AppropriatenessQuestionnaireStatus;
  /** Undefined if no assessment is required. Null if the user hasn't taken it yet. */
  stakingQuestionnaireStatus?: AppropriatenessQuestionnaireStatus | null;
  /** Undefined if no yearly review is due. */
  userInfoCheckedAt?: string;
  /** "PENDING" while new identity documents are required. */
  idResubmissionStatus?: IdResubmissionStatus;
  idResubmissionDelayCounter?: number;
  idResubmissionDelayedUntil?: string;
  unacknowledgedPolicies?: PolicyType[];
  permissions?: UserPermission[];
  favoriteInstruments: number[];
  favoriteProducts: number[];
  /** Despite its name, true shows the confirmation before an order. */
  disableTradeConfirmation?: boolean;
  notificationPreferences: NotificationPreferences;
  /** Empty, an absolute URL, or a path on the exchange's website. */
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

/** The yearly review. The phone code is sent only with a changed number, and a range only if it was changed. */
export type UserAnnualInfoCheckRequest = PersonalData & UserFinances & { code?: string };

export type UserVerifyRequest = PersonalData &
  UserFinances & {
    /** The code that was sent to the phone. */
    code: string;
    middleName: string;
    platformReference: { platformReferenceType: PlatformReferenceType };
    sin: string;
  };

export type UserPhoneSendCodeRequest = { channel: TwilioChannel; phoneNumber: string };

export type UserPhoneChangeRequest = { phoneNumber: string; phoneCode: string; mfaCode: string };

/** How much of an instrument the account may still buy. */
export type AccountComplianceAmount = {
  /** -1 if the back end has no limit. */
  amount: number;
  quantity: number;
};
