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
  'after a lost response, reports a recurring purchase as %s only if the exchange has stored it',
  async (outcome, isEdited) => {
    const { control } = app.exchange;
    const [known] = await fetchSubscriptions(appStore.userStore.accountId);
    const save = (name: string) =>
      saveSubscription(appStore, createRequest(name), isEdited ? known?._id : undefined);
    const method = isEdited ? 'recurringPurchasesUpdateSubscription' : 'recurringPurchasesCreateSubscription';

    control.refuse(method, 'Bad gateway', { status: 502 });
    // `saveSubscription` returns false if the user can submit the form again. This is safe for an update, but
    // submitting a new purchase again could create it twice.
    expect(await save(`${outcome} 1`)).toBe(!isEdited);
    expect(app.alert.mock.lastCall?.[0]).toBe('Subscription status unknown');
    control.garble(method);
    expect(await save(`${outcome} 2`)).toBe(true);
    expect(app.alert.mock.lastCall?.[0]).toMatch(outcome);
  },
);
