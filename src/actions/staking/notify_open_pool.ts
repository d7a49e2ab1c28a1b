import { Logger } from '@/services/logger';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { tellFailure } from '../tell_failure';

/** Asks for word once a full staking pool takes stakes again. */
export async function notifyOpenPool({ utilsStore }: AppStore, productId: number) {
  utilsStore.setIsLoaderVisible(true);
  try {
    await RestApiService.stakingApi.stakingSubscribeOnOpenPoolNotification({ productId });
    utilsStore.setTopMessageKey('wallet:successfully_subscribed');
  } catch (error) {
    Logger.error('Error subscription pool is full', error);
    tellFailure(error);
  } finally {
    utilsStore.setIsLoaderVisible(false);
  }
}
