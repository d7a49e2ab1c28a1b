import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { AppStore } from '@/stores/app_store';
import { StoresProvider } from '@/stores/context';
import { LostReplies, type LostReply } from '@/stores/lost_replies';
import { phrase } from '@/translations';
import { SendButton } from './send_button';

test('ignores the second press of a double tap, but accepts presses after the reply to an order was lost', async () => {
  const lostReplies = new LostReplies({ get: async () => null, set: async () => undefined });
  const userStore = { userData: { verificationTicket: { status: 'VERIFIED' } }, validateScope: () => true };
  const send = jest.fn(() => new Promise(() => undefined));
  render(
    <StoresProvider appStore={{ lostReplies, userStore } as unknown as AppStore}>
      <SendButton text={phrase('Buy')} onPress={send} />
    </StoresProvider>,
  );
  const press = () => fireEvent.press(screen.getByRole('button', { name: 'Buy' }));
  press();
  press();
  expect(send).toHaveBeenCalledTimes(1);
  await act(async () => lostReplies.claim({ kind: 'order' } as LostReply));
  press();
  expect(send).toHaveBeenCalledTimes(2);
});
