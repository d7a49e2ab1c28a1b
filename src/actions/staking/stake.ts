import { MAIN_CONFIG } from '@/config/main_config';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { canStake } from '../gates/staking_standing';
import type { FormOutcome } from '../requests/money_result';
import { requestStaking } from './request_staking';

type NewStake = {
  productId: number;
  /** Id of the staking plan. If `isDeposit` is true, id of the existing stake to which the amount is added. */
  id: number;
  isDeposit?: boolean;
  amount: string;
};

export async function stake(
  appStore: AppStore,
  { productId, id, isDeposit, amount: text }: NewStake,
): Promise<FormOutcome> {
  if (!canStake(appStore)) return 'refused';
  const { stakingApi } = RestApiService;
  const { accountId } = appStore.userStore;
  const amount = Number(text);
  return requestStaking(appStore, productId, () =>
    isDeposit
      ? stakingApi.stakingDepositFunds(id, accountId, { amount })
      : stakingApi.stakingStake(accountId, MAIN_CONFIG.BASE_FIAT_ID, {
          amount,
          planId: id,
          rewardAutoStaking: false,
          recurringPurchaseIds: [],
        }),
  );
}
