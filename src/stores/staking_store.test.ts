/*
 * Tests how `updateStakingData` copes with bad replies, refused requests, changed stakes and a
 * sign-out halfway through. The tests work on the shared `appStore` with the user whom
 * `openScreen` signs in, and replace single API replies with one-time mocks. Requests without such
 * a mock go to the exchange in `app`, which can be told to refuse them.
 */
import { touchGuard } from '@/platform/touch_guard';
import { RestApiService } from '@/services/rest_api_service';
import { openScreen } from '../../test/open_screen';
import { appStore } from './index';

const app = openScreen({ as: 'olivia' });

test('keeps the known stakes if the response is not a list', async () => {
  const { stakingStore, userStore } = appStore;
  await stakingStore.updateStakingData(userStore.accountId);
  const { subscriptions } = stakingStore;
  expect(subscriptions).not.toHaveLength(0);

  jest
    .spyOn(RestApiService.stakingApi, 'stakingGetSubscriptions')
    .mockResolvedValueOnce({ data: { error: 'Not now' } } as never);
  await expect(stakingStore.updateStakingData(userStore.accountId)).rejects.toThrow('not a list');
  // `toBe` compares identity, so the failed load must leave the very same list in place, not an
  // equal copy.
  expect(stakingStore.subscriptions).toBe(subscriptions);
});

test('requests plans, stakes and statistics in this order, even if the first two fail to load', async () => {
  const { stakingStore, userStore } = appStore;
  const { stakingApi } = RestApiService;
  const operations = ['stakingGetPlans', 'stakingGetSubscriptions', 'stakingGetStatistics'] as const;
  const sent: string[] = [];
  for (const name of operations) {
    // Takes the method before the spy replaces it, so that the mock can note the name and still
    // send the request, which the exchange may then refuse.
    const request = stakingApi[name].bind(stakingApi) as () => never;
    jest.spyOn(stakingApi, name).mockImplementationOnce((...args) => {
      sent.push(name);
      return request(...(args as []));
    });
  }
  app.exchange.control.refuse('stakingGetPlans', 'No plans');
  app.exchange.control.refuse('stakingGetSubscriptions', 'No stakes');
  const refresh = stakingStore.updateStakingData(userStore.accountId);
  // Two requests fail, but the caller gets the error of the first one, the plans.
  await expect(refresh).rejects.toMatchObject({ data: { error: 'No plans' } });
  expect(sent).toEqual(operations);
});

// With `undefined` as stakes, the reply of the exchange is used. An empty list proves that the
// value is 0 even without plans, whereas existing stakes leave it unknown.
test.each([
  ['a user without stakes', [], 0],
  ['a user with stakes', undefined, undefined],
])('the staked value of %s is %s if the staking plans fail to load', async (_, stakes, value) => {
  const { stakingStore, userStore } = appStore;
  const { stakingApi } = RestApiService;
  stakingStore.clearAccount();
  app.exchange.control.refuse('stakingGetPlans');
  if (stakes)
    jest.spyOn(stakingApi, 'stakingGetSubscriptions').mockResolvedValueOnce({ data: stakes } as never);
  await expect(stakingStore.updateStakingData(userStore.accountId)).rejects.toBeTruthy();
  expect(stakingStore.stakedValue).toBe(value);
});

test.each([
  ['accepts', 'no stake has changed', undefined, true],
  ['ignores', 'stakes have disappeared', [], false],
])('%s a repeated tap if %s when the stakes load again', async (_, _change, stakes, isAccepted) => {
  const { stakingStore, userStore } = appStore;
  const place = { pageX: 180, pageY: 700 };
  await stakingStore.updateStakingData(userStore.accountId);
  touchGuard.handleTouch({ pageX: 180, pageY: 200 });
  touchGuard.handleTouch(place);
  // Set up after the first load, so that only the second one returns the empty list and the stakes
  // change between the two taps.
  if (stakes)
    jest
      .spyOn(RestApiService.stakingApi, 'stakingGetSubscriptions')
      .mockResolvedValueOnce({ data: stakes } as never);
  await stakingStore.updateStakingData(userStore.accountId);
  // `handleTouch` returns true for a tap that is ignored, hence the negation.
  expect(touchGuard.handleTouch(place)).toBe(!isAccepted);
});

test('stops loading the stakes when the user signs out, because the next user may already be signed in', async () => {
  const { stakingApi } = RestApiService;
  // Signs out while the plans are still being requested, then lets that request succeed. The
  // update therefore has to notice the sign-out itself before it asks for the stakes, and it must
  // resolve rather than reject.
  jest.spyOn(stakingApi, 'stakingGetPlans').mockImplementationOnce(async () => {
    app.signOut();
    return { data: [] } as never;
  });
  const requestStakes = jest.spyOn(stakingApi, 'stakingGetSubscriptions');
  await appStore.stakingStore.updateStakingData(appStore.userStore.accountId);
  expect(requestStakes).not.toHaveBeenCalled();
});
