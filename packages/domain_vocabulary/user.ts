import { type CodeOf, enumeration, selfNamed } from './enumeration';

/** The user's reason for opening an account. */
export const AccountType = {
  InvestingInDigitalCurrency: 'INVESTING_IN_DIGITAL_CURRENCY',
  LiquidatingExistingInvestment: 'LIQUIDATING_EXISTING_INVESTMENT',
  SupportingAnExchangeService: 'SUPPORTING_AN_EXCHANGE_SERVICE',
  LiquidatingMiningProceeds: 'LIQUIDATING_MINING_PROCEEDS',
  LiquidatingICOProceeds: 'LIQUIDATING_ICO_PROCEEDS',
} as const;
export type AccountType = CodeOf<typeof AccountType>;

/** Employed and self-employed users have an industry and a job. All others have a source of income. */
export const EmploymentType = enumeration([
  'EMPLOYED',
  'HOMEMAKER',
  'RETIRED',
  'SELF_EMPLOYED',
  'STUDENT',
  'UNEMPLOYED',
]);
export type EmploymentType = CodeOf<typeof EmploymentType>;

/** Source of income of a user without an employer. */
export const SourceOfIncome = {
  Gift: 'GIFT',
  Inheritance: 'INSURANCE',
  Investments: 'INVESTMENTS',
  OtherFamilyMembers: 'OTHER_FAMILY_MEMBERS',
  Parents: 'PARENTS',
  PreviousEmployment: 'PREVIOUS_EMPLOYMENT',
  SaleOfAssets: 'SALE_OF_ASSETS',
  Savings: 'SAVINGS',
  Spouse: 'SPOUSE',
  Pension: 'PENSION',
  PaidInternship: 'PAID_INTERNSHIP',
  PartTimeJob: 'PART_TIME_JOB',
  Scholarship: 'SCHOLARSHIP',
  StudentLoan: 'STUDENT_LOAN',
  SummerJob: 'SUMMER_JOB',
  DisabilityOrUnemploymentInsurance: 'DISABILITY_OR_UNEMPLOYMENT_INSURANCE',
  Other: 'OTHER',
} as const;
export type SourceOfIncome = CodeOf<typeof SourceOfIncome>;

/** The user's answer to the question "How did you hear about us?". */
export const PlatformReferenceType = selfNamed([
  'Facebook',
  'Reddit',
  'Twitter',
  'Google',
  'Friend',
  'Other',
]);
export type PlatformReferenceType = CodeOf<typeof PlatformReferenceType>;

export const VerificationTicketStatus = enumeration(['PENDING', 'PROCESSING', 'VERIFIED', 'REJECTED']);
export type VerificationTicketStatus = CodeOf<typeof VerificationTicketStatus>;

/** Status of the exchange's request for new identity documents. */
export const IdResubmissionStatus = enumeration(['PENDING', 'PROCESSING', 'FINAL_REJECTION']);
export type IdResubmissionStatus = CodeOf<typeof IdResubmissionStatus>;
