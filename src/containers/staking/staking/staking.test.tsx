import { act, fireEvent, screen } from '@testing-library/react-native';
import { refreshStakes } from '@/actions/staking/load_stakes';
import { appStore } from '@/stores';
import { openScreen } from '../../../../test/open_screen';
import { Staking } from './staking';

const app = openScreen({ as: 'olivia' });

test('shows the reason and a "Try again" button if the stakes fail to load', async () => {
  act(() => appStore.stakingStore.clearAccount());
  app.exchange.control.refuse('stakingGetStatistics', 'Busy');
  app.show(<Staking />);
  void refreshStakes(appStore);
  await screen.findByText('Busy');
  app.exchange.control.restore();
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect((await screen.findAllByText('Active')).length).toBeGreaterThan(0);
});
