/** Does what must never disturb the app: without its native part, its key or a network the answer is `otherwise`. */
export async function quietly<T>(work: () => Promise<T>, otherwise: T): Promise<T> {
  try {
    return await work();
  } catch {
    return otherwise;
  }
}
