import { COLORS } from '@/config/theme';
import type { ContextMenuAction } from '@/platform/context_menu';

/** What an iPhone offers on a long press. */
export const marketMenu = (symbol: string, isFavorite?: boolean): ContextMenuAction[] => [
  {
    key: 'star',
    title: isFavorite ? 'Remove from Favourites' : 'Add to Favourites',
    image: isFavorite ? 'star.fill' : 'star',
    tint: COLORS.HAITI,
  },
  { key: 'buy', title: `Buy ${symbol}`, image: 'arrow.left', tint: COLORS.TRADEWIND },
  { key: 'sell', title: `Sell ${symbol}`, image: 'arrow.right', tint: COLORS.MANDY },
];
