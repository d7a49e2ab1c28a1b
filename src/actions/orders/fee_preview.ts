import { autorun, makeAutoObservable, observableRef } from 'mobx';
import type { RequestOf } from '@/services/engine_calls';
import { WebSocketManager } from '@/services/web_socket_manager';
import { LatestReply } from '@/stores/latest_reply';
import { decimalOrZero } from '@/utils/decimal';

/** So long the fee of what stood there before stays in sight. */
const STALE_MS = 1000;

/** A question for the fee, with whatever else its answer is shown with. */
export type FeeQuote = { request: RequestOf<'GetOrderFee'> };

/** The engine's fee for an order, in plain text; nothing when it names none. */
export async function askFee(question: RequestOf<'GetOrderFee'>): Promise<string | undefined> {
  const reply = await WebSocketManager.request('GetOrderFee', question);
  return reply?.OrderFee === undefined ? undefined : decimalOrZero(reply.OrderFee).toFixed();
}

/**
 * The engine's fee for what is being typed. Each change asks anew; an answer counts unless that of a later question
 * has come. Rows that show it are redrawn alone.
 */
export class FeePreview<Quote extends FeeQuote> {
  /** Nothing until there is a fee, and again when a later question brings none. */
  answer?: { quote: Quote; fee: string } = undefined;

  private replies = new LatestReply();

  constructor() {
    makeAutoObservable<this, 'replies'>(this, { answer: observableRef, replies: false }, { autoBind: true });
  }

  async ask(quote: Quote): Promise<void> {
    const acceptReply = this.replies.startRequest();
    const fee = await askFee(quote.request).catch(() => undefined);
    if (acceptReply()) this.setAnswer(fee && fee !== '0' ? { quote, fee } : undefined);
  }

  /** There is nothing to ask for; what is on its way no longer counts. */
  clear() {
    this.replies.ignorePending();
    this.setAnswer(undefined);
  }

  /** On a slow line, takes away the fee of another order than the one that is typed now. Gives its own end. */
  dropStale(isOfOrder: (asked: Quote) => boolean) {
    return autorun(
      () => {
        if (this.answer && !isOfOrder(this.answer.quote)) this.setAnswer(undefined);
      },
      { delay: STALE_MS },
    );
  }

  private setAnswer(answer: this['answer']) {
    this.answer = answer;
  }
}
