import { screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '../../../../test/open_screen';

const SOL = 3;
const app = openScreen(
  async () => ({ ...(await import('./staking_panel')), ...(await import('@/actions/staking/stake')) }),
  { as: 'olivia' },
);

test('a stake is covered until what was last asked for is in it', async () => {
  app.exchange.control.refuse('GetAccountPositions');
  expect(await app.stake(app.appStore, { productId: SOL, id: 3, amount: '2' })).toBe('done');
  app.show(<app.StakingPanel productId={SOL} isStakingIn isStakingOut setIsPoolModalVisible={jest.fn()} />);
  expect(screen.getAllByLabelText('Please wait').length).toBeGreaterThan(0);
  app.exchange.control.restore();
  app.exchange.control.endStakingQueue();
  await waitFor(() => expect(screen.queryByLabelText('Please wait')).not.toBeOnTheScreen());
});
