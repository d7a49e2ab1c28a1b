import { COLORS } from '@/config/theme';
import type { ContextMenuAction } from '@/platform/context_menu';

/** Returns the actions of the menu that a long press on a market opens on iPhones. */
export const getMarketMenu = (symbol: string, isFavorite?: boolean): ContextMenuAction[] => [
  {
    key: 'star',
    title: isFavorite ? 'Remove from Favourites' : 'Add to Favourites',
    image: isFavorite ? 'star.fill' : 'star',
    tint: COLORS.HAITI,
  },
  { key: 'buy', title: `Buy ${symbol}`, image: 'arrow.left', tint: COLORS.TRADEWIND },
  { key: 'sell', title: `Sell ${symbol}`, image: 'arrow.right', tint: COLORS.MANDY },
];
