import { act, waitFor } from '@testing-library/react-native';
import { appStore } from '@/stores';
import { openScreen } from '../../../../test/open_screen';
import { createAnswers } from './answers';
import { useVerification } from './use_verification';
import { VerifyStep } from './verify_step';

const app = openScreen({ as: 'emma' });

const goTo = jest.fn();
const isOutcomeUnknown = { current: false };
let flow: ReturnType<typeof useVerification>;

function Flow() {
  flow = useVerification({
    answers: createAnswers(null),
    goTo,
    isOutcomeUnknown,
    showWaitingDuring: (read) => read(),
  });
  return null;
}

const getTopMessage = () => appStore.utilsStore.topMessageKey;

test("offers to resend a code that couldn't be sent to the phone", async () => {
  const { control } = app.exchange;
  app.show(<Flow />);
  await act(() => flow.agree());
  control.refuse('userPhoneSendCode', 'Too many calls to this number.');
  await act(() => flow.phone.picker.confirm('sms'));
  expect(flow.phone.sheet).toMatchObject({ isVisible: true, resendFrom: 0 });
  await waitFor(() => expect(getTopMessage()).toBe('Too many calls to this number.'));
});

test('asks for a different phone number if the back end rejects the current one', async () => {
  const { control } = app.exchange;
  app.show(<Flow />);
  await act(() => flow.agree());
  await act(() => flow.phone.picker.confirm('sms'));
  control.refuse('userPhoneSendCode', 'This number cannot be verified.', { errorCode: 'SYS0004' });
  await act(() => flow.phone.sheet.resend());
  expect(flow.phone.sheet.isVisible).toBe(false);
  expect(flow.alternativePhone.isVisible).toBe(true);
});

test('reports a wrong code only if the back end has rejected the code, and otherwise shows the actual error', async () => {
  const { control } = app.exchange;
  app.show(<Flow />);
  control.refuse('userVerify', 'We do not serve this postal code yet.', { errorCode: 'USR0003' });
  await act(() => flow.confirmVerification('123456'));
  await waitFor(() => expect(getTopMessage()).toBe('We do not serve this postal code yet.'));
  control.refuse('userVerify', 'Expired', { errorCode: 'AUTH002' });
  await act(() => flow.confirmVerification('123456'));
  await waitFor(() => expect(getTopMessage()).toBe('default_errors:code_is_not_correct'));
  expect(goTo).not.toHaveBeenCalled();
});

test("after a lost response, sends the answers again only if the back end hasn't received them", async () => {
  const { control } = app.exchange;
  app.show(<Flow />);

  control.refuse('userVerify', 'No', { status: 502 });
  control.refuse('userGetUserAndVerificationTicket', 'No', { status: 502 });
  await act(() => flow.confirmVerification('123456'));
  await waitFor(() => expect(getTopMessage()).toBe('default_errors:exchange_unreachable'));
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
