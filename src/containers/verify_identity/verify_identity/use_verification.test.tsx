import { act, waitFor } from '@testing-library/react-native';
import { appStore } from '@/stores';
import { openScreen } from '../../../../test/open_screen';
import { firstAnswers } from './answers';
import { useVerification } from './use_verification';
import { VerifyStep } from './verify_step';

const app = openScreen({ as: 'emma' });

const goTo = jest.fn();
const isUnclear = { current: false };
let flow: ReturnType<typeof useVerification>;

function Flow() {
  flow = useVerification({
    answers: firstAnswers(null),
    goTo,
    isUnclear,
    whileReading: (read) => read(),
  });
  return null;
}

const told = () => appStore.utilsStore.topMessageKey;

test('a code that could not be sent can be requested again at once, unless the number is not accepted', async () => {
  const { control } = app.exchange;
  app.show(<Flow />);
  await act(() => flow.agree());
  control.refuse('userPhoneSendCode', 'Too many calls to this number.');
  await act(() => flow.phone.picker.confirm('sms'));
  expect(flow.phone.sheet).toMatchObject({ isVisible: true, resendFrom: 0 });
  await waitFor(() => expect(told()).toBe('Too many calls to this number.'));

  control.refuse('userPhoneSendCode', 'This number cannot be verified.', { errorCode: 'SYS0004' });
  await act(() => flow.phone.sheet.resend());
  expect(flow.phone.sheet.isVisible).toBe(false);
  expect(flow.alternativePhone.isVisible).toBe(true);
});

test('only what is about the code is called a wrong code', async () => {
  const { control } = app.exchange;
  app.show(<Flow />);
  control.refuse('userVerify', 'We do not serve this postal code yet.', { errorCode: 'USR0003' });
  await act(() => flow.confirmVerification('123456'));
  await waitFor(() => expect(told()).toBe('We do not serve this postal code yet.'));
  control.refuse('userVerify', 'Expired', { errorCode: 'AUTH002' });
  await act(() => flow.confirmVerification('123456'));
  await waitFor(() => expect(told()).toBe('default_errors:code_is_not_correct'));
  expect(goTo).not.toHaveBeenCalled();
});

test('answers that may have arrived are looked up before they can be sent again', async () => {
  const { control } = app.exchange;
  app.show(<Flow />);

  control.refuse('userVerify', 'No', { status: 502 });
  control.refuse('userGetUserAndVerificationTicket', 'No', { status: 502 });
  await act(() => flow.confirmVerification('123456'));
  await waitFor(() => expect(told()).toBe('default_errors:exchange_unreachable'));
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
