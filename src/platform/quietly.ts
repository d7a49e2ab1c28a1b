/**
 * Runs `work` and returns `fallback` if it fails. Use it for features that must never break the app, such as those that
 * need a native module, a key or the network.
 */
export async function quietly<T>(work: () => Promise<T>, fallback: T): Promise<T> {
  try {
    return await work();
  } catch {
    return fallback;
  }
}
