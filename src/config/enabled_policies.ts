import { PolicyType } from '@/api/enums/user';

/** Policies that every customer must accept before using the app. */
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
