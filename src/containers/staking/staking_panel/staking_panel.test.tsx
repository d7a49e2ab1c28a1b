/*
 * Runs the staking panel and the wallet's staking header against a simulated exchange, which the
 * tests steer through `app.exchange.control`. Where a test needs a new stake, it places one with
 * the `stake` action, then renders the component. The tests share one `app` and the clock offset
 * `lead`, which is set back to 0 after each test.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { stake } from '@/actions/staking/stake';
import { OmsService } from '@/services/oms_service';
import { appStore } from '@/stores';
import { openScreen } from '../../../../test/open_screen';
import { StakingBalanceHeader } from '../wallet_staking/staking_balance_header';
import { StakingPanel } from './staking_panel';

const ETH = 2;
const SOL = 3;
const ATOM = 14;
const HOUR = 3_600_000;
/** How far the exchange's clock is ahead of the phone's clock, in ms. */
let lead = 0;
/**
 * `now` reads `lead` on each call, so a test can still move the exchange's clock after this line
 * has run.
 */
const app = openScreen({ as: 'olivia', now: () => Date.now() + lead });
afterEach(() => {
  lead = 0;
});

const showPanel = (productId: number) =>
  app.show(<StakingPanel productId={productId} isStakingIn isStakingOut setIsPoolModalVisible={jest.fn()} />);

test("shows a spinner over the product's card after staking, until the new stake has loaded", async () => {
  // Refusing the positions keeps the new stake from loading, which holds the panel in its waiting
  // state long enough to check the spinner.
  app.exchange.control.refuse('GetAccountPositions');
  expect(await stake(appStore, { productId: SOL, id: 3, amount: '2' })).toBe('done');
  showPanel(SOL);
  expect(screen.getAllByLabelText('Please wait').length).toBeGreaterThan(0);
  app.exchange.control.restore();
  app.exchange.control.endStakingQueue();
  await waitFor(() => expect(screen.queryByLabelText('Please wait')).not.toBeOnTheScreen());
});

test('shows the staking policy and the terms of the plan before the user stakes in a second plan', async () => {
  showPanel(ETH);
  fireEvent.press(screen.getByRole('button', { name: 'Stake' }));
  const { navigate } = app.navigation;
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('DynamicPolicyDisclaimer', expect.anything()));
  // Runs the callback that was handed to the policy screen, as if the user had moved on from
  // there. The list of plans is then the last navigation.
  navigate.mock.lastCall?.[1].action();
  // `toMatchObject` ignores extra fields of an object but not extra items of an array, so exactly
  // this one plan must be offered.
  const plan = { id: 2, payoutFrequency: 'MONTHLY', redeem: expect.any(String) };
  expect(navigate.mock.lastCall).toMatchObject(['PlanSelection', { productId: ETH, plans: [plan] }]);
});

test('shows the total reward even if the whole balance is staked', async () => {
  const product = OmsService.getProduct(SOL);
  if (!product) throw new Error('The product is not configured');
  app.show(<StakingBalanceHeader product={product} balance="0" />);
  expect(await screen.findByText('Total reward')).toBeTruthy();
  // The page shows "0 SOL" as the available balance and, right after a payout, as the pending reward.
  const [balance] = await screen.findAllByText('0 SOL');
  expect(balance).toBeTruthy();
});

test('shows rewards of 0 for a product that was never staked', async () => {
  const product = OmsService.getProduct('ATOM');
  if (!product) throw new Error('The product is not configured');
  app.show(<StakingBalanceHeader product={product} balance="120" />);
  expect(await screen.findByText('$0.00 CAD')).toBeTruthy();
  expect(screen.getAllByText('0 ATOM')).toHaveLength(2);
});

test("shows the time left to cancel a stake, even if the phone's clock is five hours ahead", async () => {
  // Negative, because `lead` counts how far the exchange is ahead. The stake can be cancelled for
  // about 4 hours, so a countdown against the phone's uncorrected clock would already be an hour
  // past its end.
  lead = -5 * HOUR;
  expect(await stake(appStore, { productId: ATOM, id: 5, amount: '20' })).toBe('done');
  app.exchange.control.endStakingQueue();
  showPanel(ATOM);
  // The seconds are left open, because some time passes between staking and this check.
  expect(await screen.findByText(/^03:59:\d\d$/)).toBeTruthy();
});
