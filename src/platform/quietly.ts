/**
 * Runs `work` and returns `fallback` if it fails. Use it for features that must never break the app, such as analytics.
 */
export async function quietly<T>(work: () => Promise<T>, fallback: T): Promise<T> {
  try {
    return await work();
  } catch {
    return fallback;
  }
}
