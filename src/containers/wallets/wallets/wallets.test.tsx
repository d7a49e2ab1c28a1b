import { act, screen } from '@testing-library/react-native';
import { openScreen } from '../../../../test/open_screen';
import { Wallets } from './wallets';

const app = openScreen({ as: 'olivia' });

test('after a lost connection, shows "No connection" until the app has reconnected', async () => {
  const { unmount } = app.show(<Wallets />);
  await screen.findByText('0.185');
  act(() => app.exchange.control.dropSockets());
  await screen.findByText('No connection', {}, { timeout: 30_000 });
  await app.connect();
  expect(screen.queryByText('No connection')).not.toBeOnTheScreen();
  unmount();
});
