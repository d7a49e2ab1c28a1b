import { act, waitFor } from '@testing-library/react-native';
import { openScreen } from '../../../../test/open_screen';
import { firstAnswers } from './answers';
import { VerifyStep } from './verify_step';

const app = openScreen(() => import('./use_verification'), { as: 'emma' });

const goTo = jest.fn();
let flow: ReturnType<typeof app.useVerification>;

function Flow() {
  flow = app.useVerification({ answers: firstAnswers(null), goTo });
  return null;
}

test('answers that may have arrived are looked up before they can be sent again', async () => {
  const { control } = app.exchange;
  app.show(<Flow />);

  control.refuse('userVerify', 'No', { status: 502 });
  control.refuse('userGetUserAndVerificationTicket', 'No', { status: 502 });
  await act(() => flow.confirmVerification('123456'));
  await waitFor(() =>
    expect(app.appStore.utilsStore.topMessageKey).toBe('default_errors:exchange_unreachable'),
  );
  await act(() => flow.agree());
  expect(flow.phone.picker.isVisible).toBe(false);

  control.restore('userGetUserAndVerificationTicket');
  await act(() => flow.agree());
  expect(flow.phone.picker.isVisible).toBe(true);
  expect(goTo).not.toHaveBeenCalled();

  control.profile('emma', { verificationTicket: { status: 'PENDING', verificationResults: [{}] } });
  await act(() => flow.confirmVerification('123456'));
  expect(goTo).toHaveBeenCalledWith(VerifyStep.TrustedContact);
});
