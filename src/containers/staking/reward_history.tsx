import { type RouteProp, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { FlatList, StyleSheet } from 'react-native';
import { StakingTransactionType } from '@/api/enums/staking';
import type { StakingTransactionGroup } from '@/api/records/staking';
import { EmptyNotice } from '@/components/empty_notice';
import { RewardItem } from '@/components/list_items/reward_item';
import { LoadingNotice } from '@/components/loading_notice';
import { CardPage } from '@/components/wrappers/card_page';
import { useAccountData } from '@/listeners/use_account_data';
import type { RouteParams } from '@/navigation/routes/route_params';
import { aboveSystemBar } from '@/platform/safe_area';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { parseAll, parseReply } from '@/services/parse_list';
import { RestApiService } from '@/services/rest_api_service';
import { StakingManager } from '@/services/staking/staking_manager';
import { parseStakingTransaction } from '@/services/staking/staking_records';
import { uniqueBy } from '@/utils/unique_by';

const MAX_REWARDS = 15;

function parseGroup(value: unknown): StakingTransactionGroup {
  const [group, rewards] = value as StakingTransactionGroup;
  return [group, parseAll(rewards, parseStakingTransaction)];
}

async function fetchRewards(accountId: number, productId: number) {
  const { stakingApi } = RestApiService;
  const { RewardPayout } = StakingTransactionType;
  const reply = await stakingApi.stakingGetTransactions(0, MAX_REWARDS, accountId, RewardPayout, productId);
  return uniqueBy(StakingManager.getStakingRewards(parseReply(reply, parseGroup)), ({ id }) => id);
}

/** Lists the latest staking rewards of a product. */
export const RewardHistory = observer(() => {
  const { productId } = useRoute<RouteProp<RouteParams, 'RewardHistory'>>().params;
  const { data, ...loadState } = useAccountData(fetchRewards, productId);

  return (
    <CardPage title="staking:rewards_history.title" withoutScroll>
      {data ? (
        <FlatList
          data={data}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => <RewardItem {...item} />}
          ListEmptyComponent={<EmptyNotice textKey="staking:rewards_history.no_rewards" />}
          contentContainerStyle={styles.rows}
        />
      ) : (
        <LoadingNotice {...loadState} />
      )}
    </CardPage>
  );
});

const styles = StyleSheet.create({
  rows: { flexGrow: 1, paddingHorizontal: scaleWidth(20), paddingBottom: aboveSystemBar(scaleHeight(30)) },
});
