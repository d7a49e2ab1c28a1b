import { type RouteProp, useRoute } from '@react-navigation/native';
import { exceedsInvestmentLimit } from '@/actions/orders/exceeds_investment_limit';
import { loadOpenOrders } from '@/actions/orders/load_orders';
import { PRELOAD_MS, sendOrder } from '@/actions/orders/send_order';
import { withLoader } from '@/actions/requests/with_loader';
import type { InstrumentConfig } from '@/config/web_config';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { alert } from '@/platform/alert';
import type { RequestOf } from '@/services/engine_calls';
import { amountsOf } from '@/services/trading/order_amounts';
import { emptyDraft } from '@/services/trading/order_draft';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { getBalances } from '@/services/trading/positions';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { removeCommas } from '@/utils/number_format';
import { within } from '@/utils/within';
import { useFollowedBook } from '../trading_parts/use_followed_book';
import { useTypedOrder } from './use_typed_order';

/** Returns the state and actions of the order page. The page closes when the order has been placed. */
export function useAdvancedOrder(instrument: InstrumentConfig) {
  const { params } = useRoute<RouteProp<RouteParams, 'AdvancedOrder'>>();
  const navigation = useAppNavigation();
  const appStore = useStores();
  const { accountId, accountPositions } = appStore.userStore;

  async function send(order: RequestOf<'SendOrder'>, isUnchanged: () => boolean) {
    // If the investment limit can't be checked in time, the order is sent anyway, and the engine decides whether to
    // accept it.
    const checkLimit = () =>
      within(PRELOAD_MS, exceedsInvestmentLimit(accountId, instrument.instrumentId, order.Quantity));
    const isOverLimit =
      order.Side === OrderSide.Buy && (await withLoader(appStore, checkLimit, { isInvisible: true }));
    if (!appStore.isActive(accountId)) return;
    if (isOverLimit) return alert(i18n.t('simple_trading:exceeds_limit'));
    const outcome = await sendOrder(appStore, order);
    if (outcome?.kind === 'over_limit') alert(i18n.t('simple_trading:exceeds_limit'));
    // Keeps the page open if the order wasn't sent or its outcome is unknown.
    if (!outcome || outcome.kind === 'not_sent' || outcome.kind === 'unknown') return;
    void loadOpenOrders(appStore);
    if (navigation.isFocused() && isUnchanged()) navigation.goBack();
  }

  function getInitialDraft() {
    const draft = emptyDraft(params.orderType || OrderType.Market, params.activeTabIndex || OrderSide.Buy);
    const [priceField] = amountsOf(draft.type);
    return priceField ? { ...draft, [priceField]: removeCommas(params.price ?? '') } : draft;
  }
  return useTypedOrder(getInitialDraft, {
    accountId,
    instrument,
    book: useFollowedBook(instrument.instrumentId),
    balances: getBalances(accountPositions, instrument),
    send,
  });
}
