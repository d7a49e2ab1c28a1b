import { getTradingProblem } from '@/actions/gates/trading_problem';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { OrderSide } from '@/services/trading/order_vocabulary';
import { findMainInstrument } from '@/services/trading/price_in_cad';
import { isRecurring } from '@/services/trading/recurring_instruments';
import { useStores } from '@/stores/context';
import { AppScope } from '@/stores/scopes';

/**
 * Returns functions that open the forms for selling, buying and recurring purchases of a product. A function is
 * undefined if the product isn't traded or the user lacks the permission. The calling component must be an observer.
 */
export function useTradeActions(productId: number, symbol: string) {
  const { marketStore, userStore } = useStores();
  const navigation = useAppNavigation();
  const instrument = findMainInstrument(productId);
  const isTraded = instrument && !getTradingProblem(userStore);
  const trade = (activeTabIndex: OrderSide) => () =>
    navigation.navigate(SCREENS_CONFIG.MARKETS.SIMPLE_TRADING, {
      active: symbol,
      activeFiat: instrument?.product2Symbol,
      activeTabIndex,
      isModalType: true,
    });
  return {
    sell: isTraded ? trade(OrderSide.Sell) : undefined,
    buy: isTraded ? trade(OrderSide.Buy) : undefined,
    recurring:
      userStore.validateScope(AppScope.RecurringPurchasesCreate) &&
      isRecurring(productId, marketStore.instrumentsRecurring)
        ? () => navigation.navigate(SCREENS_CONFIG.WALLETS.RECURRING_PURCHASE, { productId })
        : undefined,
  };
}
