import { DynamicPolicyGroup } from '@/api/enums/user';

/** Returns the page title for a group of policies, for example "Staking opt out" for "STAKING_OPT_OUT". */
export function getGroupTitle(group: DynamicPolicyGroup): string {
  if (group === DynamicPolicyGroup.StakingOptIn) return 'Staking Opt-in';
  const words = group.toLowerCase().replaceAll('_', ' ');
  return words.charAt(0).toUpperCase() + words.slice(1);
}
