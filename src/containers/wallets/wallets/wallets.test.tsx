import { act, screen } from '@testing-library/react-native';
import { openScreen } from '../../../../test/open_screen';
import { Wallets } from './wallets';

const app = openScreen({ as: 'olivia' });

test('says that there is no connection while amounts and prices stand still', async () => {
  const { unmount } = app.show(<Wallets />);
  await screen.findByText('0.185');
  act(() => app.exchange.control.dropSockets());
  await screen.findByText('No connection', {}, { timeout: 30_000 });
  await app.connect();
  expect(screen.queryByText('No connection')).not.toBeOnTheScreen();
  unmount();
});
