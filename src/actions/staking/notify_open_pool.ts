import { Logger } from '@/services/logger';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { sendCovered } from '../requests/send_covered';

/** Asks for word once a full staking pool takes stakes again. */
export async function notifyOpenPool(appStore: AppStore, productId: number) {
  const subscribe = () =>
    RestApiService.stakingApi.stakingSubscribeOnOpenPoolNotification({ productId }).catch((error) => {
      Logger.error('Error subscription pool is full', error);
      throw error;
    });
  if (await sendCovered(appStore, subscribe))
    appStore.utilsStore.setTopMessageKey('wallet:successfully_subscribed');
}
