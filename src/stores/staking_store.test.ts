import { RestApiService } from '@/services/rest_api_service';
import { openScreen } from '../../test/open_screen';
import { appStore } from './index';

openScreen({ as: 'olivia' });

test('keeps the known stakes if the response is not a list', async () => {
  const { stakingStore, userStore } = appStore;
  await stakingStore.updateStakingData(userStore.accountId);
  const { subscriptions } = stakingStore;
  expect(subscriptions).not.toHaveLength(0);

  jest
    .spyOn(RestApiService.stakingApi, 'stakingGetSubscriptions')
    .mockResolvedValueOnce({ data: { error: 'Not now' } } as never);
  await expect(stakingStore.updateStakingData(userStore.accountId)).rejects.toThrow('not a list');
  expect(stakingStore.subscriptions).toBe(subscriptions);
});
