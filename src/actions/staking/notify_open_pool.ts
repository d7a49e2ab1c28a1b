import { Logger } from '@/services/logger';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { sendWithLoader } from '../requests/send_with_loader';

/** Asks the back end to notify the user when a full staking pool accepts stakes again. */
export async function notifyOpenPool(appStore: AppStore, productId: number) {
  const subscribe = () =>
    RestApiService.stakingApi.stakingSubscribeOnOpenPoolNotification({ productId }).catch((error) => {
      Logger.error('Error subscription pool is full', error);
      throw error;
    });
  if (await sendWithLoader(appStore, subscribe))
    appStore.utilsStore.setTopMessageKey('wallet:successfully_subscribed');
}
