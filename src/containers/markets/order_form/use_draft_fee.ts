import { useEffect, useMemo, useState } from 'react';
import { FeePreview } from '@/actions/orders/fee_preview';
import { getEnteredAmount } from '@/services/trading/order_draft';
import { OrderType } from '@/services/trading/order_vocabulary';
import { useStores } from '@/stores/context';
import { type DraftQuote, isQuoteOf, quoteDraft, updateFee } from './fee_quote';
import type { useDraft } from './use_draft';

/**
 * Requests the fee of the order in the form, and again after each change. If only the market price has changed while the
 * form follows the market, scales the known fee to the new amounts instead of requesting it again.
 */
export function useDraftFee({ view, getMarket, followsMarket }: ReturnType<typeof useDraft>) {
  const { authStore, userStore } = useStores();
  const [fees] = useState(() => new FeePreview<DraftQuote>());

  const quote = quoteDraft(view, getMarket(), userStore.accountId);
  const quoteKey = JSON.stringify(quote);
  const isScaled = followsMarket && quote?.type === OrderType.Market;
  const requestKey = isScaled ? `${view.order.follower} ${getEnteredAmount(view.order)}` : quoteKey;
  const isConnected = authStore.isSocketSessionConnected;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a render without changes must not request the fee again
  useEffect(() => {
    if (!quote) return fees.clear();
    if (!isConnected) return; // The app is offline. It requests the fee for the order after reconnecting.
    // Waits for the next frame before requesting the fee, so that the user's input appears without delay.
    let timer: ReturnType<typeof setTimeout> | undefined;
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => fees.load(quote));
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, [requestKey, isConnected]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a fee becomes stale only if the fee request changes
  useEffect(() => fees.clearWhenStale((shown) => isQuoteOf(view, shown)), [requestKey]);

  /** The order at current prices, to which the fee is scaled. Undefined if the fee must not be scaled. */
  // biome-ignore lint/correctness/useExhaustiveDependencies: `quote` is a new object in each render
  const current = useMemo(() => (isScaled ? quote : undefined), [quoteKey, isScaled]);
  return useMemo(
    () => ({
      /** Undefined while the fee is unknown. */
      get result() {
        return fees.result && current ? updateFee(fees.result, current) : fees.result;
      },
    }),
    [fees, current],
  );
}
