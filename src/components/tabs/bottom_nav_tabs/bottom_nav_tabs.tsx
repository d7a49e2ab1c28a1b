import { observer } from 'mobx-react-lite';
import { useStores } from '@/stores/context';
import { useAccountStanding } from '../account_standing';
import { TabBar } from './tab_bar';
import type { TabBarProps } from './tab_bar_props';
import { usePermissionCheck } from './use_permission_check';

/** The bar is there for those who may use the whole app; for all others the markets say what to do next. */
export const BottomNavTabs = observer((props: TabBarProps) => {
  usePermissionCheck();
  const standing = useAccountStanding(useStores().userStore.userData);
  const isHeldBack =
    standing.isReviewDue ||
    standing.hasFailedAssessment ||
    standing.isUnderReview ||
    standing.hasPoliciesPending;
  return standing.isVerified && !isHeldBack ? <TabBar {...props} /> : null;
});
