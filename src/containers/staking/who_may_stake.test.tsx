/*
 * Runs one scenario for several states of the staking assessment and checks the staking tab, the
 * page of one stake and the stake action in turn. The modules are imported inside the callback
 * given to `openScreen`, which makes them available on `app`. The notice expected on the tab is
 * also the text expected in the alert when staking is refused.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openScreen } from '../../../test/open_screen';

const ETH = 2;
const app = openScreen(
  async () => ({
    ...(await import('@/actions/account/refresh_user')),
    ...(await import('@/actions/staking/read_stakes')),
    ...(await import('@/actions/staking/stake')),
    ...(await import('./staking/staking')),
    ...(await import('./wallet_staking/wallet_staking')),
  }),
  { as: 'olivia' },
);

/** Of a stake's menu, what takes a press. */
function openMenu() {
  fireEvent.press(screen.getByText('Active'));
  const { data } = app.appStore.utilsStore.chooserData;
  return data.flatMap(({ title, disabled }) => (disabled ? [] : [title]));
}

// The columns are the status, the notice, and whether the tab offers a 'Continue' button. Both
// PENDING and null offer it, while FAILED and ADMIN_REVIEW show a notice without it.
test.each([
  ['FAILED', /resubmit your staking assessment/, false],
  ['ADMIN_REVIEW', /answers are under review/, false],
  ['PENDING', /Complete the questionnaire/, true],
  [null, /Complete the questionnaire/, true],
  ['COMPLETED', undefined, false],
] as const)(
  'with the assessment %s, what is staked can be taken out, and more only put in once it is passed',
  async (status, notice, canTake) => {
    const { appStore } = app;
    app.exchange.control.profile('olivia', { stakingQuestionnaireStatus: status });
    // The status was changed on the exchange's side, so the user and the stakes have to be loaded
    // again before the screens can reflect it.
    await act(async () => {
      await app.refreshUser(appStore);
      await app.readStakes(appStore);
    });

    const tab = app.show(<app.Staking />);
    if (notice) screen.getByText(notice);
    expect(screen.queryAllByRole('button', { name: 'Continue' })).toHaveLength(canTake ? 1 : 0);
    fireEvent.press(screen.getAllByText('Active')[0] as never);
    expect(app.navigation.navigate.mock.lastCall?.[0]).toBe('WalletStaking');
    // Unmounting first matters: `openMenu` uses `getByText('Active')`, which throws if more than
    // one element matches.
    tab.unmount();

    const page = app.show(<app.WalletStaking />, { wallet: { productId: ETH } });
    // No notice means that the assessment is passed, and then adding funds is expected before
    // redeeming. Redeeming is expected in all five cases.
    const adding = notice ? [] : ['wallet:staking.add_funds'];
    expect(openMenu()).toEqual([...adding, 'wallet:staking.redeem']);
    page.unmount();

    // Calls the action directly, without the menu, to check that it refuses by itself and doesn't
    // depend on a disabled menu item.
    expect(await app.stake(appStore, { productId: ETH, id: 1, amount: '0.1' })).toBe(
      notice ? 'refused' : 'done',
    );
    expect(app.alert.mock.calls.map(([, text]) => text)).toEqual(
      notice ? [expect.stringMatching(notice)] : [],
    );
  },
);
