// For screens. Members of the kit import each other's files.
export { BaseTopTabs } from './base_top_tabs';
export { BottomNavTabs } from './bottom_nav_tabs/bottom_nav_tabs';
export { PeriodChooseTabs } from './period_choose_tabs';
export { SlidingTabs } from './sliding_tabs';
export { VerificationFooter } from './verification_footer/verification_footer';
export { WarningTab } from './warning_tab';
