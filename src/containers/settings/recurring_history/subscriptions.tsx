/*
 * Renders the account's recurring purchases as a list whose rows get their stop, activate and
 * delete actions from `useSubscriptions`. Everything else that the hook returns goes to one
 * loading notice, which either replaces the list or sits above it.
 */
import { observer } from 'mobx-react-lite';
import { FlatList } from 'react-native';
import { EmptyNotice } from '@/components/empty_notice';
import { LoadingNotice } from '@/components/loading_notice';
import { useStores } from '@/stores/context';
import { AppScope } from '@/stores/scopes';
import { listStyles } from '../list_styles';
import { RecurringSubscription } from '../recurring_subscription/recurring_subscription';
import { useSubscriptions } from './use_subscriptions';

/** Lists running and paused recurring purchases. */
export const Subscriptions = observer(() => {
  const { validateScope } = useStores().userStore;
  const { subscriptions, stop, activate, remove, ...loadState } = useSubscriptions();
  const notice = <LoadingNotice {...loadState} />;
  // Without data, the notice is the whole page. An empty array passes this check, so it reaches
  // the list and shows the empty notice instead.
  if (!subscriptions) return notice;
  return (
    <FlatList
      data={subscriptions}
      keyExtractor={({ _id }) => _id}
      renderItem={({ item }) => (
        <RecurringSubscription
          subscription={item}
          isEditRecurringEnabled={validateScope(AppScope.RecurringPurchasesEdit)}
          stopSubscription={stop}
          activateSubscription={activate}
          deleteSubscription={remove}
        />
      )}
      ListHeaderComponent={loadState.problem ? notice : null}
      ListEmptyComponent={<EmptyNotice textKey="recurring_history:no_subscriptions" />}
      contentContainerStyle={listStyles.list}
    />
  );
});
