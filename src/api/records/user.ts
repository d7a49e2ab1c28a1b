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

/** Where a person lives; `residentialAddress` is the whole of it on one line. */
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
  /** The back end's own mark. */
  unverified?: unknown;
};

/** The back end's mark must be taken off before an address goes back. */
export type SentAddress = Omit<UserAddress, 'unverified'> & { unverified?: never };

/** The employed have an employer, a job and a business, all others a source of income. */
export type UserOccupation = {
  employmentType: EmploymentType;
  employerName?: string;
  jobTitle?: string;
  typeOfBusiness?: UserTypeOfBusiness;
  sourceOfIncome?: SourceOfIncome;
};

/** What the account is for. */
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
  /** The same at the engine. */
  userId: number;
  firstName?: string;
  lastName?: string;
  middleName?: string;
  /** The birth date: "YYYY-MM-DD". */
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
  /** The first access token of the identity-verification kit. */
  verificationTicketId?: string;
  totalTrustedContacts?: number;
  appropriatenessQuestionnaireStatus?: AppropriatenessQuestionnaireStatus;
  /** Absent: staking is not held back by it. Null: it has yet to be taken. */
  stakingQuestionnaireStatus?: AppropriatenessQuestionnaireStatus | null;
  /** Absent: the yearly review is not due. */
  userInfoCheckedAt?: string;
  /** New identity documents are asked for while it is "PENDING". */
  idResubmissionStatus?: IdResubmissionStatus;
  idResubmissionDelayCounter?: number;
  idResubmissionDelayedUntil?: string;
  unacknowledgedPolicies?: PolicyType[];
  permissions?: UserPermission[];
  favoriteInstruments: number[];
  favoriteProducts: number[];
  /** True shows the order confirmation, whatever the name says. */
  disableTradeConfirmation?: boolean;
  notificationPreferences: NotificationPreferences;
  /** Empty, an absolute address, or a path on the exchange's web site. */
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

/** What a person earns and owns, in ranges. */
export type UserFinances = Pick<
  UserProfile,
  'netAnnualIncomeValue' | 'netAssetsValue' | 'netFinancialAssetsValue'
>;

/** The yearly review; the phone code only goes with a changed number, and a range only when it was changed. */
export type UserAnnualInfoCheckRequest = PersonalData & UserFinances & { code?: string };

export type UserVerifyRequest = PersonalData &
  UserFinances & {
    /** The code sent to the phone. */
    code: string;
    middleName: string;
    platformReference: { platformReferenceType: PlatformReferenceType };
    sin: string;
  };

export type UserPhoneSendCodeRequest = { channel: TwilioChannel; phoneNumber: string };

export type UserPhoneChangeRequest = { phoneNumber: string; phoneCode: string; mfaCode: string };

/** What the compliance limits still let the account buy of an instrument. */
export type AccountComplianceAmount = {
  /** -1: the back end has no figure. */
  amount: number;
  quantity: number;
};
