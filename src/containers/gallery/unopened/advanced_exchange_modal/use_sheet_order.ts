/*
 * Adapts the sheet's props and the stores to useTypedOrder, which manages the draft. Sending goes
 * through the local `send`, which decides from the outcome whether the sheet closes, stays open or
 * brings up the limit notice.
 */
import { loadOpenOrders } from '@/actions/orders/load_orders';
import { sendOrder } from '@/actions/orders/send_order';
import type { InstrumentConfig } from '@/config/web_config';
import { useTypedOrder } from '@/containers/markets/advanced_order/use_typed_order';
import type { RequestOf } from '@/services/engine_calls';
import { emptyDraft } from '@/services/trading/order_draft';
import { OrderSide, type OrderType } from '@/services/trading/order_vocabulary';
import { getBalances } from '@/services/trading/positions';
import { useStores } from '@/stores/context';
import { decimal } from '@/utils/decimal';
import type { AdvancedExchangeProps } from './sheet_props';

/** Returns the state and actions of the order sheet. Uses the market data of the screen below the sheet. */
export function useSheetOrder(
  props: AdvancedExchangeProps,
  config: InstrumentConfig,
  type: OrderType,
  showLimit: () => void,
) {
  const { accountId, abbreviation1, abbreviation2, buyValue, sellValue, initialTabIndex, hide } = props;
  const { quantityIncrement, priceIncrement, minimumQuantity } = props;
  const appStore = useStores();
  const { tradingStore, userStore } = appStore;
  // Text that isn't a number gives NaN, which is passed on below as an unknown balance.
  const balance = decimal(props.currentBalanceValue);

  async function send(order: RequestOf<'SendOrder'>, isUnchanged: () => boolean) {
    const outcome = await sendOrder(appStore, order);
    if (outcome?.kind === 'over_limit') showLimit();
    if (outcome?.kind !== 'placed') return; // only a placed order closes the sheet
    // Not awaited, so that the sheet doesn't wait for the list of orders.
    void loadOpenOrders(appStore);
    // If the user has changed the form in the meantime, the sheet stays open with the new input.
    if (isUnchanged()) hide();
  }

  // The props come after `config` and override its symbols and increments. Best prices are
  // crossed: a buyer gets `sellValue`, the ask.
  return useTypedOrder(() => emptyDraft(type, initialTabIndex), {
    accountId,
    instrument: {
      ...config,
      product1Symbol: abbreviation1,
      product2Symbol: abbreviation2,
      quantityIncrement,
      priceIncrement,
      minimumQuantity,
    },
    book: tradingStore.book,
    balances: {
      base: balance.isNaN() ? undefined : balance,
      quote: getBalances(userStore.accountPositions, config).quote,
    },
    bestPrices: { [OrderSide.Buy]: sellValue, [OrderSide.Sell]: buyValue },
    feeProductId: props.productId,
    send,
  });
}
