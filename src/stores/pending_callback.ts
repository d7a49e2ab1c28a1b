/** Holds a callback that waits for a value from the user, such as a two-factor code. */
export class PendingCallback<Value> {
  private callback: ((value: Value) => void) | undefined;

  /** Replaces the waiting callback. If called without an argument, keeps the waiting callback. */
  set(callback?: (value: Value) => void) {
    if (callback) this.callback = callback;
  }

  /** Removes the callback before calling it, so that it can set a new one. */
  call(value: Value) {
    const callback = this.callback;
    this.callback = undefined;
    callback?.(value);
  }

  clear() {
    this.callback = undefined;
  }
}
