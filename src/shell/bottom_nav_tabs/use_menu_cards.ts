import { openGifts } from '@/actions/gates/open_gifts';
import type { IconName, IconSet } from '@/components/icons/icon_sets';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useStores } from '@/stores/context';
import { AppScope } from '@/stores/scopes';
import type { TextKey } from '@/translations';
import type { TabBarProps } from './tab_bar_props';

const { MARKETS, WALLETS, SETTINGS } = SCREENS_CONFIG;

export type MenuCard = {
  /** Permission that the card requires. If undefined, all users see the card. */
  scope?: AppScope;
  iconType?: IconSet;
  iconName: IconName;
  title: TextKey;
  description: TextKey;
  onPress: () => void;
};

/** Returns the menu cards that the user has permission for, from top to bottom. */
export function useMenuCards(navigation: TabBarProps['navigation'], deposit: () => void): MenuCard[] {
  const { authStore, userStore } = useStores();
  const cards: MenuCard[] = [
    {
      scope: AppScope.Trade,
      iconName: 'trade',
      title: 'tab_navigator:trade',
      description: 'tab_navigator:trade_description',
      onPress: () => navigation.navigate(MARKETS.SIMPLE_TRADING, { isModalType: true }),
    },
    {
      scope: AppScope.Deposit,
      iconType: 'materialCommunity',
      iconName: 'call-received',
      title: 'tab_navigator:deposit',
      description: 'tab_navigator:deposit_description',
      onPress: deposit,
    },
    {
      scope: AppScope.TransferFunds,
      iconType: 'materialCommunity',
      iconName: 'call-made',
      title: 'tab_navigator:send',
      description: 'tab_navigator:send_description',
      onPress: () => openGifts(authStore, navigation),
    },
    {
      iconType: 'ant',
      iconName: 'adduser',
      title: 'tab_navigator:invite',
      description: 'tab_navigator:invite_description',
      onPress: () => navigation.navigate(SETTINGS.INVITE),
    },
    {
      scope: AppScope.RecurringPurchasesCreate,
      iconType: 'entypo',
      iconName: 'stopwatch',
      title: 'tab_navigator:recurring',
      description: 'tab_navigator:recurring_description',
      onPress: () => navigation.navigate(WALLETS.RECURRING_PURCHASE),
    },
  ];
  return cards.filter(({ scope }) => !scope || userStore.validateScope(scope));
}
