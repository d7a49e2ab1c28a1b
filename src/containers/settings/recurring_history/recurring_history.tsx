/*
 * Shows two pages below a tab bar and keeps the state they share with the rest of the screen: the
 * active tab and the ticket whose details are open. A ticket pressed on the purchases page is
 * stored through `setTicket` and passed to `RecurringTicketDetails`, and closing the details
 * clears it.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import type { RecurringTicketRecord } from '@/api/records/recurring_purchases';
import { RecurringTicketDetails } from '@/components/list_items/recurring_ticket/recurring_ticket_details';
import { BaseTopTabs } from '@/components/tabs/base_top_tabs';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { useStores } from '@/stores/context';
import { AppScope } from '@/stores/scopes';
import type { TextKey } from '@/translations';
import { CreateButton } from '../create_button';
import { Purchases } from './purchases';
import { Subscriptions } from './subscriptions';
import { TabPages } from './tab_pages';

/**
 * The values are positions, so they must match the order of `TITLES` and of the `pages` array. A
 * new tab needs an entry in all three.
 */
enum RecurringHistoryTab {
  Subscriptions = 0,
  Purchases = 1,
}

const TITLES: TextKey[] = ['recurring_history:subscriptions', 'recurring_history:history'];

/** Shows recurring purchases and their history on two tabs. */
export const RecurringHistory = observer(() => {
  const { validateScope } = useStores().userStore;
  const { navigate } = useAppNavigation();
  // Affects only the create button; users without this scope still see both lists.
  const mayCreate = validateScope(AppScope.RecurringPurchasesCreate);
  const [tab, setTab] = useState<number>(RecurringHistoryTab.Subscriptions);
  // Undefined as long as no details are open.
  const [ticket, setTicket] = useState<RecurringTicketRecord>();
  return (
    <BaseWrapper
      withoutScroll
      backButton
      title="settings:recurring_purchase"
      header={<BaseTopTabs tabs={TITLES} activeTabIndex={tab} setActiveTab={setTab} />}
    >
      <TabPages
        active={tab}
        pages={[<Subscriptions key="now" />, <Purchases key="past" open={setTicket} />]}
      />
      {mayCreate && tab === RecurringHistoryTab.Subscriptions ? (
        <CreateButton
          text="recurring_history:create_new"
          onPress={() => navigate(SCREENS_CONFIG.WALLETS.RECURRING_PURCHASE)}
        />
      ) : null}
      <RecurringTicketDetails ticket={ticket} close={() => setTicket(undefined)} />
    </BaseWrapper>
  );
});
