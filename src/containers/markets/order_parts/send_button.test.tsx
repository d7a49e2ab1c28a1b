import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { AppStore } from '@/stores/app_store';
import { StoresProvider } from '@/stores/context';
import { LostReplies, type LostReply } from '@/stores/lost_replies';
import { phrase } from '@/translations';
import { SendButton } from './send_button';

/** Renders a send button whose order never gets a reply. */
function showButton() {
  const lostReplies = new LostReplies({ get: async () => null, set: async () => undefined });
  const userStore = { userData: { verificationTicket: { status: 'VERIFIED' } }, validateScope: () => true };
  const send = jest.fn(() => new Promise(() => undefined));
  render(
    <StoresProvider appStore={{ lostReplies, userStore } as unknown as AppStore}>
      <SendButton text={phrase('Buy')} onPress={send} />
    </StoresProvider>,
  );
  const press = () => fireEvent.press(screen.getByRole('button', { name: 'Buy' }));
  return { lostReplies, send, press };
}

test('sends only one order on a double tap', () => {
  const { send, press } = showButton();
  press();
  press();
  expect(send).toHaveBeenCalledTimes(1);
});

test('allows the user to press the button again after the reply to an order was lost', async () => {
  const { lostReplies, send, press } = showButton();
  press();
  await act(async () => lostReplies.claim({ kind: 'order' } as LostReply));
  press();
  expect(send).toHaveBeenCalledTimes(2);
});
