import { observable, runInAction } from 'mobx';
import { useReducer, useState } from 'react';
import { Keyboard } from 'react-native';
import { needsOrderConfirmation } from '@/actions/account/trade_confirmation';
import { replaceOrder } from '@/actions/orders/edited_order';
import { canSendOrder, type OrderOutcome, sendOrder } from '@/actions/orders/send_order';
import { useLatest } from '@/listeners/use_latest';
import { getLevelsFor } from '@/services/trading/book';
import { getAveragePrice } from '@/services/trading/book_amounts';
import { priceText } from '@/services/trading/decimals';
import { getEnteredAmount, type OrderDraft } from '@/services/trading/order_draft';
import { UNKNOWN_AMOUNT } from '@/services/trading/order_fee';
import { createOrderRequest } from '@/services/trading/order_request';
import { viewOrder } from '@/services/trading/order_view';
import { OrderType } from '@/services/trading/order_vocabulary';
import { useStores } from '@/stores/context';
import { decimalOrZero } from '@/utils/decimal';
import { usePriceTick } from '../order_parts/use_price_tick';
import { type DraftInput, useDraft } from './use_draft';
import { useDraftFee } from './use_draft_fee';

export type OrderFormInput = DraftInput & {
  /** Closes the panel in which the user edits an open order. */
  hideEditForm?: () => void;
};

/**
 * Manages an order form from the first key press to the result of the order. A component that uses this hook must have
 * the order type as its `key`, so that changing the order type empties the form.
 */
export function useOrderForm(input: OrderFormInput) {
  const { instrument, editOrder, hideEditForm } = input;
  const appStore = useStores();
  const { userStore } = appStore;
  const form = useDraft(input);
  const fees = useDraftFee(form);
  const [isConfirming, setConfirming] = useState(false);
  const [isLimitShown, setLimitShown] = useState(false);

  const { marketPrice, showPrice } = useMarketPrice(form);
  const applyLatestPrices = useLatest(() => {
    const order = form.applyLatestPrices();
    if (order?.type === OrderType.Market) showPrice(order);
    return order;
  });
  usePriceTick(applyLatestPrices, isConfirming); // keeps the amounts in the confirmation up to date

  async function send() {
    const order = applyLatestPrices();
    if (!order) return;
    const request = createOrderRequest(order, { accountId: userStore.accountId, instrument });
    const outcome = editOrder
      ? await replaceOrder(appStore, editOrder, request)
      : await sendOrder(appStore, request);
    finish(form.isUnchangedSince(form.changeCount), outcome?.kind);
  }

  /**
   * Clears the form after the engine has accepted or refused the order. Keeps the contents if the order wasn't sent, if
   * its outcome is unknown, or if the user has changed the form since sending the order.
   */
  function finish(isUnchanged: boolean, kind?: OrderOutcome['kind']) {
    if (kind === 'over_limit') setLimitShown(true);
    if (kind !== 'placed' && kind !== 'refused' && kind !== 'over_limit') return;
    if (isUnchanged) form.clear();
    if (kind !== 'over_limit') hideEditForm?.();
  }

  return {
    ...form,
    fees,
    marketPrice,
    isConfirming,
    isLimitShown,
    hideConfirmation: () => setConfirming(false),
    hideLimit() {
      setLimitShown(false);
      hideEditForm?.();
    },
    canConfirm: () => canSendOrder(appStore) && Boolean(applyLatestPrices()),
    send,
    press: useLatest(() => {
      Keyboard.dismiss();
      if (!canSendOrder(appStore)) return undefined;
      if (editOrder || !needsOrderConfirmation(appStore)) return send();
      return setConfirming(Boolean(applyLatestPrices()));
    }),
  };
}

/**
 * Calculates the unit price of a market order once a second. Updates only the text that shows the price. Re-renders the
 * form only if the order can no longer be sent at the new price, or can be sent again.
 */
function useMarketPrice({ draft, view, getMarket }: ReturnType<typeof useDraft>) {
  const [marketPrice] = useState(() => observable.box(UNKNOWN_AMOUNT));
  const [, render] = useReducer((count: number) => count + 1, 0);
  const showPrice = (order: Pick<OrderDraft, 'side' | 'size'>) => {
    const { instrument, levels } = getMarket();
    const now = getAveragePrice(decimalOrZero(order.size), getLevelsFor(order.side, levels));
    const isKnown = Number.isFinite(now) && now > 0;
    runInAction(() => marketPrice.set(isKnown ? priceText(now, instrument) : UNKNOWN_AMOUNT));
  };
  const update = () => {
    showPrice(draft);
    const now = viewOrder(draft, getMarket());
    if (now.problem !== view.problem || now.total.isZero() !== view.total.isZero()) render();
  };
  usePriceTick(update, draft.type === OrderType.Market, getEnteredAmount(draft));
  return { marketPrice, showPrice };
}
