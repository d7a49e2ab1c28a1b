/*
 * Lists the codes that describe a business, its money and the progress of its verification. Each
 * constant has a type of the same name that is derived from its values, so a list is the one place
 * to change. Most lists are built by `enumeration` from the codes alone. The amount ranges are
 * written out by hand, because their codes consist of digits and signs and offer no words for a
 * member name.
 */
import { type CodeOf, enumeration } from 'domain_vocabulary/enumeration';
import { INDUSTRY_CODES } from 'domain_vocabulary/industries';
import { AccountType } from 'domain_vocabulary/user';

export const BusinessAccountType = enumeration([
  'CORPORATE_ACCOUNT',
  'PARTNERSHIP',
  'SOLE_PROPRIETORSHIP',
  'TRUST',
]);
export type BusinessAccountType = CodeOf<typeof BusinessAccountType>;

/** Purposes for which a business can open an account. They are the same as those of individuals. */
export const BusinessAccountPurpose = enumeration(Object.values(AccountType));
export type BusinessAccountPurpose = CodeOf<typeof BusinessAccountPurpose>;

/** Industries for businesses. This list has one more industry than the list for individuals. */
export const BusinessTypeOfBusiness = enumeration([
  ...INDUSTRY_CODES,
  'HOLDING_COMPANY_OR_CORPORATION',
  'UNKNOWN',
]);
export type BusinessTypeOfBusiness = CodeOf<typeof BusinessTypeOfBusiness>;

/** Keep the back end's typos: ">10000" means "<10000", and "20000-999999" means "200000-999999". */
export const BusinessAnticipatedMonthlyTradingVolume = {
  _10000: '>10000',
  _1000049999: '10000-49999',
  _50000199999: '50000-199999',
  _20000999999: '20000-999999',
  _1000000: '1000000+',
} as const;
/**
 * The type is the union of the values, not of the member names: '>10000' fits it, '_10000'
 * doesn't.
 */
export type BusinessAnticipatedMonthlyTradingVolume = CodeOf<typeof BusinessAnticipatedMonthlyTradingVolume>;

/**
 * Not interchangeable with the trading volumes above, although the ranges look alike. The lowest
 * and the fourth range have different codes here, '0-9999' and '200000-999999', so a volume with
 * one of those two codes has no match in this list.
 */
export const BusinessExpectedSumOfMoneyDeposits = {
  _09999: '0-9999',
  _1000049999: '10000-49999',
  _50000199999: '50000-199999',
  _200000999999: '200000-999999',
  _1000000: '1000000+',
} as const;
export type BusinessExpectedSumOfMoneyDeposits = CodeOf<typeof BusinessExpectedSumOfMoneyDeposits>;

/**
 * Each name joins the digits of both bounds after an underscore, because an identifier can't start
 * with a digit: `_10000009999999` is '1000000-9999999'. The ranges adjoin without gaps or
 * overlaps: 249999 is followed by 250000.
 */
export const BusinessNetFixedAssets = {
  _0249999: '0-249999',
  _250000499999: '250000-499999',
  _500000999999: '500000-999999',
  _10000009999999: '1000000-9999999',
  _10000000: '10000000+',
} as const;
export type BusinessNetFixedAssets = CodeOf<typeof BusinessNetFixedAssets>;
/**
 * The alias exports the constant and its type together. Fixed and liquid assets are thus one
 * object, and a range that is changed for one changes for the other. If their ranges ever differ,
 * the alias has to become a constant of its own.
 */
export { BusinessNetFixedAssets as BusinessNetLiquidAssets };

export const BusinessSourceOfFunds = enumeration([
  'COMPANY_PROFITS_OR_DIVIDENDS',
  'EMPLOYMENT_INCOME',
  'PROPERTY_SALE',
  'SALE_OF_SHARES_OR_OTHER_INVESTMENTS',
  'SAVINGS',
  'EARN_AS_BUSINESS_PROFIT',
  'OTHER',
]);
export type BusinessSourceOfFunds = CodeOf<typeof BusinessSourceOfFunds>;

export const BusinessCryptoOrigin = enumeration(['MINED', 'PURCHASED']);
export type BusinessCryptoOrigin = CodeOf<typeof BusinessCryptoOrigin>;

export const BusinessDepositOptions = enumeration(['FIAT', 'CRYPTO']);
export type BusinessDepositOptions = CodeOf<typeof BusinessDepositOptions>;

export const BusinessAuthorizedRepresentativeRole = enumeration([
  'DIRECTOR',
  'SHAREHOLDER',
  'BENEFICIARY',
  'TRUSTEE',
  'SETTLER',
  'PARTNER',
  'INDIVIDUAL',
]);
export type BusinessAuthorizedRepresentativeRole = CodeOf<typeof BusinessAuthorizedRepresentativeRole>;
/**
 * Beneficiaries share the roles of representatives, so a role that is added above becomes valid
 * for both.
 */
export { BusinessAuthorizedRepresentativeRole as BusinessBeneficiaryRole };

export const BusinessKybDocumentType = enumeration([
  'DIRECTORS_REGISTRY',
  'STATE_REGISTRY',
  'INCUMBENCY_CERT',
  'PROOF_OF_ADDRESS',
  'TRUST_AGREEMENT',
  'PROOF_OF_DOMAIN',
  'INFORMATION_STATEMENT',
  'INCORPORATION_CERT',
  'INCORPORATION_ARTICLES',
  'SHAREHOLDER_REGISTRY',
  'GOOD_STANDING_CERT',
]);
export type BusinessKybDocumentType = CodeOf<typeof BusinessKybDocumentType>;

export const BusinessInternalDocumentType = enumeration(['CORPORATION_KYC_AML_POLICY']);
export type BusinessInternalDocumentType = CodeOf<typeof BusinessInternalDocumentType>;

/**
 * 'NOT_APPLICABLE' is an explicit code, so a business that needs no resolution differs from one
 * whose resolution is 'PENDING'.
 */
export const BusinessCorporateResolutionStatus = enumeration([
  'PENDING',
  'SIGNED',
  'FAILED',
  'NOT_APPLICABLE',
]);
export type BusinessCorporateResolutionStatus = CodeOf<typeof BusinessCorporateResolutionStatus>;

export const BusinessVerificationStatus = enumeration([
  'PENDING',
  'PREVIEW',
  'PROCESSING',
  'VERIFIED',
  'MANUAL_REVIEW',
]);
export type BusinessVerificationStatus = CodeOf<typeof BusinessVerificationStatus>;

/**
 * Not every reason is a failure: 'RESOLUTION_DOCUMENT_SIGNED' and 'YEARLY_REVIEW' are in the list
 * too.
 */
export const BusinessReviewRequiredReason = enumeration([
  'RESOLUTION_DOCUMENT_SIGNED',
  'RESOLUTION_DOCUMENT_FAILED',
  'VERIFICATION_STATUS_CHANGED',
  'YEARLY_REVIEW',
  'MSB_REGISTRATION_EXPIRED',
  'AUTHORIZED_REPRESENTATIVE_DECLARATION_SIGNATURE_FAILED',
]);
export type BusinessReviewRequiredReason = CodeOf<typeof BusinessReviewRequiredReason>;

export const BusinessRiskRating = enumeration(['LOW', 'MEDIUM', 'HIGH']);
export type BusinessRiskRating = CodeOf<typeof BusinessRiskRating>;
