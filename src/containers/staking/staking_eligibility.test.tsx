import { act, fireEvent, screen } from '@testing-library/react-native';
import { refreshUser } from '@/actions/account/refresh_user';
import { loadStakes } from '@/actions/staking/load_stakes';
import { stake } from '@/actions/staking/stake';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { Staking } from './staking/staking';
import { WalletStaking } from './wallet_staking/wallet_staking';

const ETH = 2;
const app = openScreen({ as: 'olivia' });

/** Opens the menu of a stake and returns the titles of its enabled items. */
function openMenu() {
  fireEvent.press(screen.getByText('Active'));
  const { data } = appStore.utilsStore.chooserData;
  return data.flatMap(({ title, disabled }) => (disabled ? [] : [title]));
}

test.each([
  ['FAILED', /resubmit your staking assessment/, false],
  ['ADMIN_REVIEW', /answers are under review/, false],
  ['PENDING', /Complete the questionnaire/, true],
  [null, /Complete the questionnaire/, true],
  ['COMPLETED', undefined, false],
] as const)(
  'allows redeeming staked funds with the assessment status %s, but staking more only with COMPLETED',
  async (status, notice, canTake) => {
    app.exchange.control.profile('olivia', { stakingQuestionnaireStatus: status });
    await act(async () => {
      await refreshUser(appStore);
      await loadStakes(appStore);
    });

    const tab = app.show(<Staking />);
    if (notice) screen.getByText(notice);
    expect(screen.queryAllByRole('button', { name: 'Continue' })).toHaveLength(canTake ? 1 : 0);
    fireEvent.press(screen.getAllByText('Active')[0] as never);
    expect(app.navigation.navigate.mock.lastCall?.[0]).toBe('WalletStaking');
    tab.unmount();

    const page = app.show(<WalletStaking />, { wallet: { productId: ETH } });
    const adding = notice ? [] : ['wallet:staking.add_funds'];
    expect(openMenu()).toEqual([...adding, 'wallet:staking.redeem']);
    page.unmount();

    expect(await stake(appStore, { productId: ETH, id: 1, amount: '0.1' })).toBe(notice ? 'refused' : 'done');
    expect(app.getAlerts()).toEqual(notice ? [expect.stringMatching(notice)] : []);
  },
);
