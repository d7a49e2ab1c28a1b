/*
 * Types into the password step and compares what the field shows with what is sent through the
 * WebSocketManager.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { WebSocketManager } from '@/services/web_socket_manager';
import { openScreen } from '../../../../test/open_screen';
import { PasswordStep } from './password_step';

const app = openScreen();

test('removes spaces at the start and end of a password when sending it, but not while the user is typing', async () => {
  await app.connect();
  // The spy records each call but still runs the real method, so the sign-in goes on to the error
  // awaited at the end.
  const send = jest.spyOn(WebSocketManager, 'send');
  app.show(<PasswordStep userName="olivia" />);
  const field = () => screen.getByLabelText('Password');
  fireEvent.changeText(field(), 'Maple ');
  // Without this space, nobody could type the two words of "Maple 2027!".
  expect(field().props.value).toBe('Maple ');
  fireEvent.changeText(field(), 'Maple 2027! ');
  fireEvent.press(screen.getByRole('button', { name: 'Sign in' }));
  await waitFor(() =>
    expect(send).toHaveBeenCalledWith('AuthenticateUser', { UserName: 'olivia', Password: 'Maple 2027!' }),
  );
  await screen.findByText('Invalid username or password');
});
