import { PolicyType } from '@/api/enums/user';
import { humanizeCode } from '@/utils/humanize_code';

const TITLES: Partial<Record<PolicyType, string>> = {
  [PolicyType.AmlPolicy]: 'AML Policy',
  [PolicyType.ApiPolicy]: 'API Policy',
  [PolicyType.UserAgreement]: 'User Agreement',
  [PolicyType.PrivacyPolicy]: 'Privacy Policy',
  [PolicyType.CookiesConsent]: 'Cookies Consent',
  [PolicyType.RiskDisclosure]: 'Risk Disclosure',
  [PolicyType.CustodyAgreement]: 'Custody Agreement',
  [PolicyType.WithdrawalCryptoRiskDisclosure]: 'Withdrawal Risk Disclosure',
  [PolicyType.StakingOptInPolicy]: 'Staking Opt-in',
  [PolicyType.StakingOptOutPolicy]: 'Staking Opt-out',
  [PolicyType.BountyBugPolicy]: 'Bounty Bug',
  [PolicyType.SecurityPolicy]: 'Security',
  [PolicyType.Disclaimer]: 'Disclaimer',
  [PolicyType.RelationshipDisclosureDocument]: 'Relationship Disclosure Document',
};

/**
 * Returns the title of a policy. Policies without a title of their own are named after their type:
 * "CONFLICT_OF_INTEREST_STATEMENT" becomes "Conflict of interest statement".
 */
export const getPolicyTitle = (type: PolicyType): string => TITLES[type] ?? humanizeCode(type);
