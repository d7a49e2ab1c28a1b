import { useEffect, useState } from 'react';
import { useLatest } from '@/listeners/use_latest';
import {
  completeDraft,
  type DraftField,
  enterAmount,
  enterShare,
  followMarket,
  getEnteredAmount,
  isIncomplete,
  type OrderDraft,
  type OrderMarket,
  repriceDraft,
} from '@/services/trading/order_draft';
import { viewOrder } from '@/services/trading/order_view';
import { isTrailing, OrderType } from '@/services/trading/order_vocabulary';
import { useStores } from '@/stores/context';
import type { Level2Book } from '@/stores/level2_book';
import { usePriceTick } from './use_price_tick';

type Options = Omit<OrderMarket, 'lastPrice'> & {
  book?: Level2Book;
  /** Price levels to use while the order book isn't live. If undefined, the order then has no price. */
  levels?: OrderMarket['levels'];
  /**
   * True to recalculate a market order once a second, so that its amounts are up to date when the user presses the order
   * button. Only needed if no confirmation shows the amounts again.
   */
  followsMarket?: boolean;
};

/** Holds the contents of an order form, and calculates the order at the latest market prices. */
export function useOrderDraft(
  getInitialDraft: () => OrderDraft,
  { book, followsMarket, ...options }: Options,
) {
  const [draft, setDraft] = useState(getInitialDraft);
  const [changeCount, setChangeCount] = useState(0);
  const lastPrice = useLastPrice(options.instrument.instrumentId, draft.type);
  /** Returns the latest market data, which can be newer than the prices on the screen. */
  const getMarket = (): OrderMarket => ({
    ...options,
    levels: book?.isLive ? book.lvl2DataHold : options.levels,
    lastPrice,
  });
  /** Applies a change that the user has made to the form. */
  const change = useLatest((edit: (now: OrderDraft, market: OrderMarket) => OrderDraft) => {
    setChangeCount((count) => count + 1);
    setDraft((now) => edit(now, getMarket()));
  });

  // Reads the visible rows only while an amount is missing. Otherwise, each price change would re-render the form.
  const rows = isIncomplete(draft) ? book?.visibleRows : undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: must run only when the order book has changed
  useEffect(() => {
    if (rows) setDraft((now) => completeDraft(now, getMarket()));
  }, [rows]);

  usePriceTick(
    () => setDraft((now) => followMarket(now, getMarket())),
    Boolean(followsMarket && draft.type === OrderType.Market && book?.isLive),
    getEnteredAmount(draft),
  );

  return {
    draft,
    getMarket,
    change,
    enter: (field: DraftField, text: string) =>
      change((now, market) => enterAmount(now, field, text, market)),
    chooseShare: (share: number) => change((now, market) => enterShare(now, share, market)),
    /** Updates the form to the latest prices. Returns the order, or undefined if it can't be sent at these prices. */
    applyLatestPrices: useLatest(() => {
      const now = repriceDraft(draft, getMarket());
      setDraft(now);
      return viewOrder(now, getMarket()).canSend ? now : undefined;
    }),
    /** Number of changes that the user has made to the form. */
    changeCount,
    /**
     * Returns false if the user has changed the form since `changeCount` had this value. Check this when the reply to an
     * order arrives, so that a late reply doesn't discard what the user has entered in the meantime.
     */
    isUnchangedSince: useLatest((count: number) => count === changeCount),
  };
}

/**
 * Returns the market's current price for trailing orders, whose stop price follows it. Returns undefined for all other
 * order types, so that a price change doesn't re-render their forms.
 */
function useLastPrice(instrumentId: number, orderType: OrderType): number | undefined {
  const { marketStore } = useStores();
  return isTrailing(orderType) ? marketStore.getRow(instrumentId)?.price : undefined;
}
