/** Holds a callback that waits for a value from the user, such as a two-factor code. */
export class PendingCallback<Value> {
  private callback: ((value: Value) => void) | undefined;

  /**
   * Registers the callback for the next value that the user enters. If `callback` is undefined, keeps the current one.
   */
  set(callback?: (value: Value) => void) {
    if (callback) this.callback = callback;
  }

  /**
   * Passes a value to the callback. Removes the callback before calling it, because it may itself register a new one.
   */
  call(value: Value) {
    const callback = this.callback;
    this.callback = undefined;
    callback?.(value);
  }

  clear() {
    this.callback = undefined;
  }
}
