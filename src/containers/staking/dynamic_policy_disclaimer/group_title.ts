import { DynamicPolicyGroup } from '@/api/enums/user';
import { humanizeCode } from '@/utils/humanize_code';

/** Returns the page title for a group of policies, for example "Staking opt out" for "STAKING_OPT_OUT". */
export const getGroupTitle = (group: DynamicPolicyGroup): string =>
  group === DynamicPolicyGroup.StakingOptIn ? 'Staking Opt-in' : humanizeCode(group);
