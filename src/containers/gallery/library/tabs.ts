export { BaseTopTabs } from '@/components/tabs/base_top_tabs';
export { SlidingTabs } from '@/components/tabs/sliding_tabs';
export { WarningTab } from '@/components/tabs/warning_tab';
export { PeriodChooseTabs } from '@/containers/gallery/unopened/period_choose_tabs';
export { VerificationFooter } from '@/containers/markets/verification_footer';
export { BottomNavTabs } from '@/shell/bottom_nav_tabs/bottom_nav_tabs';
