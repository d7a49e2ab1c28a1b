import { fetchSubscriptions } from '@/services/recurring_purchases';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { saveSubscription } from './save_subscription';

const app = openScreen({ as: 'jade' });

const createRequest = (name: string) => ({
  ...{ name, amount: 120, interval: { type: 'DAILY', time: 600 } as const },
  items: [{ instrumentId: 1, percent: 100 }],
});

test.each([
  ['created', false],
  ['updated', true],
])(
  'says that a recurring purchase was %s although the response was lost, but only if the exchange has stored it',
  async (outcome, isEdited) => {
    const { control } = app.exchange;
    const [known] = await fetchSubscriptions(appStore.userStore.accountId);
    const save = (name: string) =>
      saveSubscription(appStore, createRequest(name), isEdited ? known?._id : undefined);
    const method = isEdited ? 'recurringPurchasesUpdateSubscription' : 'recurringPurchasesCreateSubscription';

    control.refuse(method, 'Bad gateway', { status: 502 });
    expect(await save(`${outcome} 1`)).toBe(!isEdited); // false for a change, which can safely be submitted again
    expect(app.alert.mock.lastCall?.[0]).toBe('Subscription status unknown');
    control.garble(method);
    expect(await save(`${outcome} 2`)).toBe(true);
    expect(app.alert.mock.lastCall?.[0]).toMatch(outcome);
  },
);
