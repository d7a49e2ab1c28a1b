/*
 * Checks how the hook judges a stop request that fails with status 502, when the reloaded list has
 * to settle the result. A component without output runs the hook inside the app and exposes its
 * latest return value.
 */
import { act, waitFor } from '@testing-library/react-native';
import { RestApiService } from '@/services/rest_api_service';
import { openScreen } from '../../../../test/open_screen';
import { useSubscriptions } from './use_subscriptions';

const app = openScreen({ as: 'olivia' });

let shown: ReturnType<typeof useSubscriptions> | undefined;
const Purchases = () => {
  shown = useSubscriptions();
  return null;
};

test.each([
  [false, true],
  [true, false],
  [undefined, false],
])(
  'after a lost response, reports a recurring purchase as paused only if it is inactive in the reloaded list (active: %p)',
  async (active, isPaused) => {
    const { recurringPurchasesApi } = RestApiService;
    const list = jest.spyOn(recurringPurchasesApi, 'recurringPurchasesGetSubscriptions');
    // The mocked list stays the same before and after the request, so `active` is what the back
    // end reports after the failure.
    list.mockImplementation(async () => ({ data: [{ _id: 'a', active }] }) as never);
    app.exchange.control.refuse('recurringPurchasesDeactivateSubscription', 'Bad gateway', { status: 502 });

    app.show(<Purchases />);
    await waitFor(() => expect(shown?.subscriptions).toHaveLength(1));
    await act(async () => expect(await shown?.stop('a')).toBe(isPaused));
    await waitFor(() => expect(app.alert).toHaveBeenCalledTimes(isPaused ? 0 : 1));
  },
);
