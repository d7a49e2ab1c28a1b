import { useState } from 'react';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { OrderSide } from '@/services/trading/order_vocabulary';
import { ownInstrument } from '@/services/trading/price_in_cad';
import { isRecurring } from '@/services/trading/recurring_instruments';
import { useStores } from '@/stores/context';
import { AppScope } from '@/stores/scopes';

/** Selling, buying and buying regularly, as far as the asset has a market and the person may. */
export function useTradeActions(productId: number, symbol: string) {
  const { marketStore, userStore } = useStores();
  const navigation = useAppNavigation();
  // what the person may do is settled when the page opens
  const [allowed] = useState({
    trade: userStore.validateScope(AppScope.Trade),
    recurring: userStore.validateScope(AppScope.RecurringPurchasesCreate),
  });
  const instrument = ownInstrument(productId);
  const trade = (activeTabIndex: OrderSide) => () =>
    navigation.navigate(SCREENS_CONFIG.MARKETS.SIMPLE_TRADING, {
      active: symbol,
      activeFiat: instrument?.product2Symbol,
      activeTabIndex,
      isModalType: true,
    });
  return {
    sell: instrument && allowed.trade ? trade(OrderSide.Sell) : undefined,
    buy: instrument && allowed.trade ? trade(OrderSide.Buy) : undefined,
    recurring:
      allowed.recurring && isRecurring(productId, marketStore.instrumentsRecurring)
        ? () => navigation.navigate(SCREENS_CONFIG.WALLETS.RECURRING_PURCHASE, { productId })
        : undefined,
  };
}
