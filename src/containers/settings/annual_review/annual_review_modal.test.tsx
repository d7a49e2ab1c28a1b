/*
 * Presses the confirm button twice and expects one request and one alert. The order matters: the
 * second press must come after the first request has been refused.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { UserProfile } from '@/api/records/user';
import { RestApiService } from '@/services/rest_api_service';
import { appStore } from '@/stores';
import { openScreen } from '../../../../test/open_screen';
import { AnnualReviewModal } from './annual_review_modal';

const app = openScreen({ as: 'olivia' });

test('ignores the second tap of a double tap, even if the request of the first tap has already failed', async () => {
  // The spy still calls the real method, so the refusal set up below takes effect.
  const confirm = jest.spyOn(RestApiService.userApi, 'userAnnualInfoCheck');
  app.exchange.control.refuse('userAnnualInfoCheck', 'Not now');
  const userData = appStore.userStore.userData as UserProfile;
  app.show(<AnnualReviewModal isVisible userData={userData} setIsVisible={jest.fn()} />);

  const press = () => fireEvent.press(screen.getByText('Confirm'));
  press();
  // Waits for the first request to settle. The `catch` keeps its expected rejection from failing
  // the test.
  await act(() => confirm.mock.results[0]?.value.catch(() => undefined));
  press();
  await waitFor(() => expect(app.alert).toHaveBeenCalledTimes(1));
  expect(confirm).toHaveBeenCalledTimes(1);
});
