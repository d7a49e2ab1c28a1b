import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { UserProfile } from '@/api/records/user';
import { openScreen } from '../../../../test/open_screen';

const app = openScreen(() => import('./annual_review_modal'), { as: 'olivia' });

test('a double tap confirms the review once, however fast its refusal comes', async () => {
  const confirm = jest.spyOn(app.RestApiService.userApi, 'userAnnualInfoCheck');
  app.exchange.control.refuse('userAnnualInfoCheck', 'Not now');
  const userData = app.appStore.userStore.userData as UserProfile;
  app.show(<app.AnnualReviewModal isVisible userData={userData} setIsVisible={jest.fn()} />);

  const press = () => fireEvent.press(screen.getByText('Confirm'));
  press();
  await act(() => confirm.mock.results[0]?.value.catch(() => undefined));
  press();
  await waitFor(() => expect(app.alert).toHaveBeenCalledTimes(1));
  expect(confirm).toHaveBeenCalledTimes(1);
});
