import { DynamicPolicyGroup } from '@/api/enums/user';

/** "STAKING_OPT_OUT" is read out; the one that people meet has a title of its own. */
export function groupTitle(group: DynamicPolicyGroup): string {
  if (group === DynamicPolicyGroup.StakingOptIn) return 'Staking Opt-in';
  const words = group.toLowerCase().replaceAll('_', ' ');
  return words.charAt(0).toUpperCase() + words.slice(1);
}
