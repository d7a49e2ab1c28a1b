// Codes for reports, support and the back office. No screen uses them yet. The list is complete, so that a new screen
// finds what it needs.
import { type CodeOf, enumeration } from 'domain_vocabulary/enumeration';

export { AppTheme, PageAfterLogin } from 'domain_vocabulary/preferences';

/**
 * `enumeration` derives the member names from the codes: 'MFA_RESET_REQUEST_SENT' becomes
 * `ActivityLogType.MfaResetRequestSent`. A changed code therefore renames its member too, and code
 * that uses the old name no longer compiles.
 */
export const ActivityLogType = enumeration([
  'SIGN_UP',
  'LOGIN_SUCCESSFUL',
  'SET_NEW_PASSWORD',
  'MFA_RESET_REQUEST_SENT',
  'MFA_RESET_REQUEST_SUBMITTED',
  'MFA_RESET_REQUEST_REJECTED',
  'MFA_RESET_REQUEST_ID_REUPLOAD_REQUIRED',
  'PROFILE_UPDATED',
  'PHONE_UPDATED',
  'ADDRESS_UPDATED',
  'OCCUPATION_UPDATED',
  'NOTIFICATION_PREFERENCES_UPDATED',
  'MFA_ENABLED_MANUALLY',
  'MFA_DISABLED_MANUALLY',
  'KYC_PHONE_VERIFIED',
  'KYC_APPLICATION_SENT',
  'KYC_APPLICATION_ACCEPTED',
  'KYC_APPLICATION_REJECTED',
  'KYC_APPLICATION_ROLLBACK',
  'KYC_APPLICATION_BAD_POI',
  'KYC_APPLICATION_ID2_REQUIRED',
  'KYC_APPLICATION_POA_REQUIRED',
  'API_KEY_ADDED',
  'API_KEY_DELETED',
  'EMAIL_CHANGED',
  'EMAIL_VERIFICATION_STATUS_CHANGED',
  'EMAIL_VERIFICATION_SENT',
  'USER_UNLOCKED',
  'USER_CLOSED',
  'USER_REOPENED',
  'USER_INFO_UPDATE_REQUESTED',
  'USER_INFO_UPDATE_SENT',
  'USER_INFO_UPDATE_SUBMITTED_MANUALLY',
  'RISK_RATING_CHANGED',
  'USER_MARKED_AS_REVIEWED',
  'USER_KYC_CLASSIFICATIONS_CHANGED',
  'USER_ADDRESS_VERIFIED',
  'USER_VERIFICATION_LEVEL_CHANGED',
  'ID_REUPLOAD_REQUEST_SENT',
  'ASSET_ADDRESS_CREATED',
  'ASSET_ADDRESS_UPDATED',
  'ASSET_ADDRESS_DELETED',
  'ASSET_ADDRESS_WHITELISTED',
  'ASSET_ADDRESS_UNWHITELISTED',
  'ASSET_ADDRESS_MARK_AS_FAVOURITE',
  'BANK_ACCOUNT_CREATED',
  'BANK_ACCOUNT_UPDATED',
  'BANK_ACCOUNT_DELETED',
  'BANK_ACCOUNT_MARK_AS_FAVOURITE',
  'PRICE_MOVEMENT_ALERT_ADDED',
  'PRICE_MOVEMENT_ALERT_UPDATED',
  'PRICE_MOVEMENT_ALERT_DELETED',
  'RECURRING_PURCHASE_SUBSCRIPTION_CREATED',
  'RECURRING_PURCHASE_SUBSCRIPTION_UPDATED',
  'RECURRING_PURCHASE_SUBSCRIPTION_DELETED',
  'RECURRING_PURCHASE_SUBSCRIPTION_ACTIVATED',
  'RECURRING_PURCHASE_SUBSCRIPTION_DEACTIVATED',
  'CYCLIC_REPORT_ADDED',
  'CYCLIC_REPORT_DELETED',
  'WIRE_TRANSFER_SUBMITTED',
  'BANK_DRAFT_SUBMITTED',
  'MISSING_INTERAC_E_TRANSFER_SUBMITTED',
  'MISSING_CRYPTO_DEPOSIT_SUBMITTED',
  'TRANSFER_CREATED',
  'TRANSFER_CANCELLED',
  'PERMISSIONS_UPDATED',
  'BUSINESS_ACCESS_ENABLED',
  'APPROPRIATENESS_QUESTIONNAIRE_STATUS_CHANGED',
  'STAKING_QUESTIONNAIRE_STATUS_CHANGED',
]);
/**
 * The type can share the constant's name because TypeScript keeps types and values apart. One
 * import gives both the members and the union of their codes, and a code that is added to the list
 * joins the union by itself. The other pairs below work the same way.
 */
export type ActivityLogType = CodeOf<typeof ActivityLogType>;

export const AffiliateRewardStatus = enumeration(['ACCEPTED', 'PENDING', 'REJECTED', 'CANCELLED']);
export type AffiliateRewardStatus = CodeOf<typeof AffiliateRewardStatus>;

export const AffiliateRewardType = enumeration(['COMMISSION', 'SPLIT', 'BONUS']);
export type AffiliateRewardType = CodeOf<typeof AffiliateRewardType>;

/**
 * With a single code in the list, the type accepts nothing but 'SIGN_IN'.
 */
export const AnalyticsEventType = enumeration(['SIGN_IN']);
export type AnalyticsEventType = CodeOf<typeof AnalyticsEventType>;

/**
 * Not interchangeable with `Platform`: 'MOBILE' is missing there, and 'IOS' and 'ANDROID' are
 * missing here. Just 'WEB' is in both, so other values need a conversion between the two.
 */
export const AnnouncementPlatformType = enumeration(['WEB', 'MOBILE']);
export type AnnouncementPlatformType = CodeOf<typeof AnnouncementPlatformType>;

/**
 * These codes are in lower case, and string comparison respects case: 'EN' matches neither of
 * them.
 */
export const AppLanguage = enumeration(['en', 'fr']);
export type AppLanguage = CodeOf<typeof AppLanguage>;

export const Platform = enumeration(['WEB', 'IOS', 'ANDROID']);
export type Platform = CodeOf<typeof Platform>;

export const SumsubFlow = enumeration(['Flow1', 'Flow2', 'Flow3', 'Flow4']);
export type SumsubFlow = CodeOf<typeof SumsubFlow>;

export const OtcFormContactMethod = enumeration(['CALL', 'SMS', 'EMAIL']);
export type OtcFormContactMethod = CodeOf<typeof OtcFormContactMethod>;

export const OtcFormTradeExecutionNeeds = enumeration([
  'PERSONAL_TRADES',
  'BUSINESS_TRADES',
  'THIRD_PARTY_TRADES',
]);
export type OtcFormTradeExecutionNeeds = CodeOf<typeof OtcFormTradeExecutionNeeds>;

/**
 * The codes run from the soonest start to the latest. Keep that order when adding one, because
 * `Object.values` returns the codes in the order of the list.
 */
export const OtcFormTradingStartDate = enumeration([
  'RIGHT_AWAY',
  'NEXT_MONTH',
  'NEXT_3_MONTHS',
  'NEXT_6_MONTHS',
  'NEXT_YEAR',
]);
export type OtcFormTradingStartDate = CodeOf<typeof OtcFormTradingStartDate>;

export const ReportType = enumeration(['LEDGERS', 'TRADES', 'STAKING']);
export type ReportType = CodeOf<typeof ReportType>;

export const ReportFormat = enumeration(['PDF', 'CSV']);
export type ReportFormat = CodeOf<typeof ReportFormat>;

/**
 * A check for 'PROCESSED' alone leaves out reports with the status 'ARCHIVED', which is a separate
 * code.
 */
export const ReportStatus = enumeration(['PENDING', 'PROCESSING', 'PROCESSED', 'FAILED', 'ARCHIVED']);
export type ReportStatus = CodeOf<typeof ReportStatus>;

export const ReportGenerationFailReason = enumeration(['TOO_MANY_RECORDS', 'INTERNAL_SERVER_ERROR']);
export type ReportGenerationFailReason = CodeOf<typeof ReportGenerationFailReason>;

/**
 * The yearly code is 'ANNUAL' here but 'ANNUALLY' in `StatementType`. The two lists share just
 * 'MONTHLY', so a period can't be used as a statement type as it stands.
 */
export const CyclicReportPeriod = enumeration(['WEEKLY', 'MONTHLY', 'ANNUAL']);
export type CyclicReportPeriod = CodeOf<typeof CyclicReportPeriod>;

export const StatementType = enumeration(['MONTHLY', 'QUARTERLY', 'ANNUALLY']);
export type StatementType = CodeOf<typeof StatementType>;

/**
 * These codes differ from those of `ReportStatus`: the finished state is 'COMPLETE', not
 * 'PROCESSED'. 'ERROR' and 'FAILED_ATTEMPT' are two codes, so a check for one of them misses the
 * other.
 */
export const StatementStatus = enumeration([
  'COMPLETE',
  'PENDING',
  'ERROR',
  'PROCESSING',
  'READY_TO_NOTIFY_CUSTOMER',
  'FAILED_ATTEMPT',
]);
export type StatementStatus = CodeOf<typeof StatementStatus>;

/**
 * The codes for a ticket's status, direction and field type are in lower case, unlike the report
 * codes above, and must be compared in that form.
 */
export const SupportCenterTicketStatus = enumeration(['open', 'done', 'received', 'sent']);
export type SupportCenterTicketStatus = CodeOf<typeof SupportCenterTicketStatus>;

export const SupportCenterTicketDirection = enumeration(['in', 'out']);
export type SupportCenterTicketDirection = CodeOf<typeof SupportCenterTicketDirection>;

/**
 * Compare whole codes, not parts of them: 'multiselect' contains 'select', and 'textarea' contains
 * 'text'.
 */
export const SupportCenterTicketFieldType = enumeration([
  'text',
  'textarea',
  'checkbox',
  'date',
  'integer',
  'decimal',
  'regexp',
  'partialcreditcard',
  'multiselect',
  'tagger',
  'lookup',
  'select',
  'radio',
  'string',
]);
export type SupportCenterTicketFieldType = CodeOf<typeof SupportCenterTicketFieldType>;

/**
 * Easy to confuse with the next constant, whose name differs just in its last word. This one says
 * whether there are statuses; the next one holds the status code itself.
 */
export const SupportCenterTicketChildFieldStatusType = enumeration(['NO_STATUSES', 'SOME_STATUSES']);
export type SupportCenterTicketChildFieldStatusType = CodeOf<typeof SupportCenterTicketChildFieldStatusType>;

export const SupportCenterTicketChildFieldStatusStatus = enumeration(['solved']);
export type SupportCenterTicketChildFieldStatusStatus = CodeOf<
  typeof SupportCenterTicketChildFieldStatusStatus
>;

export const UserClassification = enumeration(['PROFESSIONAL', 'PEP', 'MARKET_MAKER']);
export type UserClassification = CodeOf<typeof UserClassification>;

/**
 * 'UNKNOWN' is a code like the others, so a check for `undefined` doesn't cover it.
 */
export const UserKycClassification = enumeration([
  'POTENTIALLY_VULNERABLE',
  'INFO_MISMATCH',
  'ADVERSE_MEDIA',
  'FRAUD',
  'DUPLICATE',
  'IP_EMAIL_PHONE_INVALID',
  'APPROPRIATENESS_QUESTIONNAIRE_FAILED',
  'UNKNOWN',
]);
export type UserKycClassification = CodeOf<typeof UserKycClassification>;

export const UserDuplicateType = enumeration(['PHONE_NUMBER', 'USER_INFO', 'SUMSUB']);
export type UserDuplicateType = CodeOf<typeof UserDuplicateType>;

/**
 * The questionnaire code here starts with 'ANNUAL_', while the one in `UserKycClassification`
 * doesn't. They are different strings and don't match each other.
 */
export const UserReviewRequiredReason = enumeration([
  'RISK_RATING_ACTIVE_USERS_RECURRING_REVIEW',
  'ID_RESUBMISSION_FINAL_REJECTION',
  'ANNUAL_APPROPRIATENESS_QUESTIONNAIRE_FAILED',
]);
export type UserReviewRequiredReason = CodeOf<typeof UserReviewRequiredReason>;

/**
 * 'FRAUD' and 'DUPLICATE' also occur in `UserKycClassification`. Both types are unions of plain
 * strings, so the compiler accepts these two codes in either place and doesn't notice a mix-up.
 */
export const CloseUserReason = enumeration([
  'FRAUD',
  'SANCTIONS_AND_ADVERSE_MEDIA',
  'DUPLICATE',
  'RESIDENCY',
  'DOC_SELFIE_INCONSISTENCY',
  'THIRD_PARTY_ENGAGEMENT',
  'UNDERAGE',
  'SELF_CLOSED',
  'NO_EMAIL_NOTIFICATION',
  'UNRESPONSIVE_USER',
  'OTHER',
]);
export type CloseUserReason = CodeOf<typeof CloseUserReason>;
