/** Holds the one waiting callback of a question that the app asks at one place at a time. */
export class OneAnswer<Answer> {
  private waiting: ((answer: Answer) => void) | undefined;

  /** A new callback takes the place of one that still waits; none leaves it waiting. */
  ask(callback?: (answer: Answer) => void) {
    if (callback) this.waiting = callback;
  }

  /** The slot is free before the callback runs, so that the callback may ask again at once. */
  answer(answer: Answer) {
    const callback = this.waiting;
    this.waiting = undefined;
    callback?.(answer);
  }

  drop() {
    this.waiting = undefined;
  }
}
