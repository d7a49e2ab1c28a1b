import { PolicyType } from '@/api/enums/user';

/** The documents that everyone must agree to before the app is theirs to use. */
export const enabledPolicies: readonly PolicyType[] = [
  PolicyType.UserAgreement,
  PolicyType.RelationshipDisclosureDocument,
  PolicyType.ConflictOfInterestStatement,
  PolicyType.ComplaintAndDisputeResolution,
  PolicyType.PrivacyPolicy,
  PolicyType.CookiesConsent,
  PolicyType.CustodyAgreement,
  PolicyType.RiskDisclosure,
];
