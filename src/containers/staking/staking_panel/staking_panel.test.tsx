import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '../../../../test/open_screen';

const ETH = 2;
const SOL = 3;
const app = openScreen(
  async () => ({
    ...(await import('./staking_panel')),
    ...(await import('../wallet_staking/staking_balance_header')),
    ...(await import('@/actions/staking/stake')),
    ...(await import('@/services/oms_service')),
  }),
  { as: 'olivia' },
);

const showPanel = (productId: number) =>
  app.show(
    <app.StakingPanel productId={productId} isStakingIn isStakingOut setIsPoolModalVisible={jest.fn()} />,
  );

test('a stake is covered until what was last asked for is in it', async () => {
  app.exchange.control.refuse('GetAccountPositions');
  expect(await app.stake(app.appStore, { productId: SOL, id: 3, amount: '2' })).toBe('done');
  showPanel(SOL);
  expect(screen.getAllByLabelText('Please wait').length).toBeGreaterThan(0);
  app.exchange.control.restore();
  app.exchange.control.endStakingQueue();
  await waitFor(() => expect(screen.queryByLabelText('Please wait')).not.toBeOnTheScreen());
});

test('a second plan says on what terms it takes coins before it takes any', async () => {
  showPanel(ETH);
  fireEvent.press(screen.getByRole('button', { name: 'Stake' }));
  const { navigate } = app.navigation;
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('DynamicPolicyDisclaimer', expect.anything()));
  navigate.mock.lastCall?.[1].action();
  const plan = { id: 2, payoutFrequency: 'MONTHLY', redeem: expect.any(String) };
  expect(navigate.mock.lastCall).toMatchObject(['PlanSelection', { productId: ETH, plans: [plan] }]);
});

test('the rewards are told also when all is staked', async () => {
  const product = app.OmsService.getProduct(SOL);
  if (!product) throw new Error('No product');
  app.show(<app.StakingBalanceHeader product={product} balance="0" />);
  expect(await screen.findByText('Total reward')).toBeTruthy();
  expect(await screen.findByText('0 SOL')).toBeTruthy();
});

test('who has not staked yet has earned nothing, which is known', async () => {
  const product = app.OmsService.getProduct('ATOM');
  if (!product) throw new Error('No product');
  app.show(<app.StakingBalanceHeader product={product} balance="120" />);
  expect(await screen.findByText('$0.00 CAD')).toBeTruthy();
  expect(screen.getAllByText('0 ATOM')).toHaveLength(2);
});
