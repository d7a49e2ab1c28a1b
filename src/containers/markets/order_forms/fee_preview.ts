import { makeAutoObservable, observableRef } from 'mobx';
import type { Asks } from '@/services/engine_calls';
import { WebSocketManager } from '@/services/web_socket_manager';
import { decimalOrZero } from '@/utils/decimal';

/** A question for the fee, with whatever else its answer is shown with. */
export type FeeQuote = { request: Asks<'GetOrderFee'> };

/**
 * The engine's fee for what is being typed. Each change asks anew; an answer counts unless that of a later question
 * has come. Rows that show it are redrawn alone.
 */
export class FeePreview<Quote extends FeeQuote> {
  /** Nothing until there is a fee, and again when a later question brings none. */
  answer?: { quote: Quote; fee: string } = undefined;

  private asked = 0;
  private answered = 0;

  constructor() {
    makeAutoObservable<this, 'asked' | 'answered'>(
      this,
      { answer: observableRef, asked: false, answered: false },
      { autoBind: true },
    );
  }

  async ask(quote: Quote): Promise<void> {
    this.asked += 1;
    const question = this.asked;
    const reply = await WebSocketManager.request('GetOrderFee', quote.request).catch(() => undefined);
    const fee = decimalOrZero(reply?.OrderFee);
    if (question > this.answered)
      this.settle(question, fee.isZero() ? undefined : { quote, fee: fee.toFixed() });
  }

  /** There is nothing to ask for; what is on its way no longer counts. */
  clear() {
    this.settle(this.asked, undefined);
  }

  private settle(question: number, answer: this['answer']) {
    this.answered = question;
    this.answer = answer;
  }
}
