import { act, waitFor } from '@testing-library/react-native';
import { openScreen } from '../../../../test/open_screen';

const app = openScreen(() => import('./use_subscriptions'), { as: 'olivia' });

let shown: ReturnType<typeof app.useSubscriptions> | undefined;
const Purchases = () => {
  shown = app.useSubscriptions();
  return null;
};

test.each([
  [false, true],
  [true, false],
  [undefined, false],
])(
  'after a lost reply purchases count as paused only where the list says so: active %p',
  async (active, isPaused) => {
    const { recurringPurchasesApi } = app.RestApiService;
    const list = jest.spyOn(recurringPurchasesApi, 'recurringPurchasesGetSubscriptions');
    list.mockImplementation(async () => ({ data: [{ _id: 'a', active }] }) as never);
    app.exchange.control.refuse('recurringPurchasesDeactivateSubscription', 'Bad gateway', { status: 502 });

    app.show(<Purchases />);
    await waitFor(() => expect(shown?.subscriptions).toHaveLength(1));
    await act(async () => expect(await shown?.stop('a')).toBe(isPaused));
    await waitFor(() => expect(app.alert).toHaveBeenCalledTimes(isPaused ? 0 : 1));
  },
);
