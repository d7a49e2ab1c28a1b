import { type CodeOf, enumeration } from 'domain_vocabulary/enumeration';
import { UserPermission as VocabularyPermission } from 'domain_vocabulary/permissions';
import { SourceOfIncome as VocabularySourceOfIncome } from 'domain_vocabulary/user';

export {
  EmploymentType,
  IdResubmissionStatus,
  PlatformReferenceType,
  VerificationTicketStatus,
} from 'domain_vocabulary/user';

export const AppropriatenessQuestionnaireQuestionFlag = enumeration(['STAKING', 'APPROPRIATENESS']);
export type AppropriatenessQuestionnaireQuestionFlag = CodeOf<
  typeof AppropriatenessQuestionnaireQuestionFlag
>;

export const AppropriatenessQuestionnaireStatus = enumeration([
  'PENDING',
  'COMPLETED',
  'FAILED',
  'ADMIN_REVIEW',
]);
export type AppropriatenessQuestionnaireStatus = CodeOf<typeof AppropriatenessQuestionnaireStatus>;

/** Sources of income. The code "INSURANCE" means an inheritance. */
export const SourceOfIncome = enumeration(Object.values(VocabularySourceOfIncome));
export type SourceOfIncome = CodeOf<typeof SourceOfIncome>;

export const UserAccountType = enumeration([
  'INVESTING_IN_DIGITAL_CURRENCY',
  'LIQUIDATING_EXISTING_INVESTMENT',
  'SUPPORTING_AN_EXCHANGE_SERVICE',
  'LIQUIDATING_MINING_PROCEEDS',
  'EDUCATION_OR_SAVINGS',
  'LONG_TERM_SAVINGS',
  'RETIREMENT_SAVINGS',
  'SHORT_TERM_SAVINGS',
]);
export type UserAccountType = CodeOf<typeof UserAccountType>;

export const UserNetAnnualIncomeValue = {
  LessThan30K: 'LESS_THAN_30K',
  Between30K75K: 'BETWEEN_30K_75K',
  Between75K200K: 'BETWEEN_75K_200K',
  // The back end spells "MORE_THAN_200k" with a lower-case "k", unlike the other ranges.
  MoreThan200k: 'MORE_THAN_200k',
} as const;
export type UserNetAnnualIncomeValue = CodeOf<typeof UserNetAnnualIncomeValue>;

export const UserNetAssetsValue = {
  LessThan100K: 'LESS_THAN_100K',
  Between100K400K: 'BETWEEN_100K_400K',
  Between400K1M: 'BETWEEN_400K_1M',
  Between1M5M: 'BETWEEN_1M_5M',
  MoreThan5M: 'MORE_THAN_5M',
} as const;
export type UserNetAssetsValue = CodeOf<typeof UserNetAssetsValue>;
export { UserNetAssetsValue as UserNetFinancialAssetsValue };

export const TrustedContactRelationship = enumeration([
  'SPOUSE',
  'PARENT',
  'SIBLING',
  'FRIEND',
  'RELATIVE',
  'BROKER_OR_FINANCIAL_ADVISOR',
  'OTHER',
]);
export type TrustedContactRelationship = CodeOf<typeof TrustedContactRelationship>;

/** Permissions of a user. Some of them exist only in the REST API, and not in the package `domain_vocabulary`. */
export const UserPermission = enumeration([
  ...Object.values(VocabularyPermission),
  'IROC_REPORTS',
  'TRANSFER_FUNDS',
  'CONVERT_FUNDS',
  'STAKING_STAKE_IN',
  'STAKING_STAKE_OUT',
  'RECURRING_PURCHASES_CREATE',
  'RECURRING_PURCHASES_EDIT',
  'API_KEYS_CREATE',
  'API_KEYS_EDIT',
]);
export type UserPermission = CodeOf<typeof UserPermission>;

export const PolicyType = enumeration([
  'AML_POLICY',
  'API_POLICY',
  'USER_AGREEMENT',
  'PRIVACY_POLICY',
  'COOKIES_CONSENT',
  'RISK_DISCLOSURE',
  'CUSTODY_AGREEMENT',
  'WITHDRAWAL_CRYPTO_RISK_DISCLOSURE',
  'STAKING_OPT_IN_POLICY',
  'STAKING_OPT_OUT_POLICY',
  'BOUNTY_BUG_POLICY',
  'SECURITY_POLICY',
  'DISCLAIMER',
  'RELATIONSHIP_DISCLOSURE_DOCUMENT',
  'CONFLICT_OF_INTEREST_STATEMENT',
  'COMPLAINT_AND_DISPUTE_RESOLUTION',
  'DEPOSIT_OF_NON_SUPPORTED_VIRTUAL_ASSET',
]);
export type PolicyType = CodeOf<typeof PolicyType>;

export const DynamicPolicyGroup = enumeration([
  'STAKING_OPT_OUT',
  'STAKING_OPT_IN',
  'WITHDRAWS',
  'TRADE_BUY',
]);
export type DynamicPolicyGroup = CodeOf<typeof DynamicPolicyGroup>;

export const EmailVerificationType = enumeration(['EMAIL_CONFIRMATION', 'MFA_RESET', 'EMAIL_RESET']);
export type EmailVerificationType = CodeOf<typeof EmailVerificationType>;

export const TwilioChannel = enumeration(['sms', 'call']);
export type TwilioChannel = CodeOf<typeof TwilioChannel>;

export const DeviceApiKeyType = enumeration([
  'HANDSET',
  'TABLET',
  'TV',
  'DESKTOP',
  'GAMING_CONSOLE',
  'UNKNOWN',
]);
export type DeviceApiKeyType = CodeOf<typeof DeviceApiKeyType>;
