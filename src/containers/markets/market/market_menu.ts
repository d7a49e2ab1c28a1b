import { COLORS } from '@/config/theme';
import type { ContextMenuAction } from '@/platform/context_menu';
import { i18n } from '@/translations';

/** Returns the actions of a market's context menu. iPhone users open this menu with a long press. */
export const getMarketMenu = (symbol: string, isFavorite?: boolean): ContextMenuAction[] => [
  {
    key: 'star',
    title: i18n.t(isFavorite ? 'markets:remove_favourite' : 'markets:add_favourite'),
    image: isFavorite ? 'star.fill' : 'star',
    tint: COLORS.HAITI,
  },
  {
    key: 'buy',
    title: i18n.t('wallet:buy_coin_short', { value: symbol }),
    image: 'arrow.left',
    tint: COLORS.TRADEWIND,
  },
  {
    key: 'sell',
    title: i18n.t('wallet:sell_coin_short', { value: symbol }),
    image: 'arrow.right',
    tint: COLORS.MANDY,
  },
];
