import { makeAutoObservable, observableRef } from 'mobx';

/**
 * Messages for one kind of banner, which shows one message at a time. A new message waits until the visible one has
 * closed. If another message is already waiting, the new message replaces it.
 */
export class BannerMessages<Message> {
  visible?: Message = undefined;
  private next?: Message = undefined;

  constructor() {
    makeAutoObservable<this, 'next'>(this, { visible: observableRef, next: observableRef, showNext: false });
  }

  get newest(): Message | undefined {
    return this.next ?? this.visible;
  }

  /** Shows a message at once, or after the visible message has closed. */
  add(message: Message) {
    if (this.visible) this.next = message;
    else this.visible = message;
  }

  clear() {
    this.visible = undefined;
    this.next = undefined;
  }

  /**
   * Removes the visible message and shows the next one. These are two actions, so that the banner notices the new
   * message even if its text is the same.
   */
  readonly showNext = () => {
    const { next } = this;
    this.clear();
    if (next) this.add(next);
  };
}
