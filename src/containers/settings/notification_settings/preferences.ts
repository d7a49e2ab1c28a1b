import type { NotificationPreferences } from '@/api/records/user';
import type { TextKey } from '@/translations';

type Preference = { name: keyof NotificationPreferences; title: TextKey; description: TextKey };

/** Optional emails, in the order in which the notification settings list them. */
export const PREFERENCES: readonly Preference[] = [
  {
    name: 'newsletters',
    title: 'notifications:newsletters',
    description: 'notifications:newsletters_description',
  },
  {
    name: 'newProductsAndPromotionsEmail',
    title: 'notifications:new_products',
    description: 'notifications:new_products_description',
  },
  {
    name: 'newBlogPostEmail',
    title: 'notifications:new_blog_posts',
    description: 'notifications:new_blog_posts_description',
  },
  {
    name: 'monthlyPortfolioUpdatesEmail',
    title: 'notifications:monthly_portfolio_update',
    description: 'notifications:monthly_portfolio_update_description',
  },
  {
    name: 'surveyEmail',
    title: 'notifications:survey_emails',
    description: 'notifications:survey_emails_description',
  },
  {
    name: 'accountNotificationsEmail',
    title: 'notifications:account_notifications',
    description: 'notifications:account_notifications_description',
  },
  {
    name: 'tradeNotificationsEmail',
    title: 'notifications:trade_notifications',
    description: 'notifications:trade_notifications_description',
  },
  {
    name: 'recurringPurchasesEmail',
    title: 'notifications:recurring_purchases',
    description: 'notifications:recurring_purchases_description',
  },
];
