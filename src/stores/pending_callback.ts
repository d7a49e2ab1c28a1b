/** Holds a callback that waits for a value from the user, such as a two-factor code. */
export class PendingCallback<Value> {
  private callback: ((value: Value) => void) | undefined;

  /** Registers the callback that receives the next value. Does nothing if `callback` is undefined. */
  set(callback?: (value: Value) => void) {
    if (callback) this.callback = callback;
  }

  /** Removes the callback before calling it, because the callback itself may register a new one. */
  call(value: Value) {
    const callback = this.callback;
    this.callback = undefined;
    callback?.(value);
  }

  clear() {
    this.callback = undefined;
  }
}
