import { autorun, makeAutoObservable, observableRef } from 'mobx';
import type { RequestOf } from '@/services/engine_calls';
import { FEE_DIGITS } from '@/services/trading/order_fee';
import { WebSocketManager } from '@/services/web_socket_manager';
import { LatestReply } from '@/stores/latest_reply';
import { decimalOrZero } from '@/utils/decimal';

/** Time in ms for which the previous order's fee stays visible while the new one loads. */
const STALE_MS = 1000;

/** Request for the fee of an order. Forms extend this type with the values that they show together with the fee. */
export type FeeQuote = { request: RequestOf<'GetOrderFee'> };

/**
 * Returns the engine's fee for an order as a string, or undefined if the reply contains none. The string has no more
 * decimals than the screen shows, so that the received amount matches the displayed fee.
 */
export async function fetchOrderFee(request: RequestOf<'GetOrderFee'>): Promise<string | undefined> {
  const reply = await WebSocketManager.request('GetOrderFee', request);
  return reply?.OrderFee === undefined ? undefined : decimalOrZero(reply.OrderFee).dp(FEE_DIGITS).toFixed();
}

/**
 * Fee of the order that the user is entering. The form requests it again after each change, and outdated replies are
 * ignored.
 */
export class FeePreview<Quote extends FeeQuote> {
  /** Undefined while the fee is unknown. */
  result?: { quote: Quote; fee: string } = undefined;

  private replies = new LatestReply();

  constructor() {
    makeAutoObservable<this, 'replies'>(this, { result: observableRef, replies: false }, { autoBind: true });
  }

  async load(quote: Quote): Promise<void> {
    const acceptReply = this.replies.startRequest();
    const fee = await fetchOrderFee(quote.request).catch(() => undefined);
    if (acceptReply()) this.setResult(fee && fee !== '0' ? { quote, fee } : undefined);
  }

  /** Removes the fee and ignores replies to pending fee requests. */
  clear() {
    this.replies.ignorePending();
    this.setResult(undefined);
  }

  /**
   * Removes the fee of the previous order if the fee of the current order takes long to load. Returns a function that
   * cancels the removal.
   */
  clearWhenStale(isOfOrder: (quote: Quote) => boolean) {
    return autorun(
      () => {
        if (this.result && !isOfOrder(this.result.quote)) this.setResult(undefined);
      },
      { delay: STALE_MS },
    );
  }

  private setResult(result: this['result']) {
    this.result = result;
  }
}
