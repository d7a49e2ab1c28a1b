const listeners = new Set<() => void>();

/** Calls the listener whenever the feature flags have been fetched. Returns a function that removes the listener. */
export function onFlagsFetched(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function reportFlagsFetched() {
  for (const listener of listeners) listener();
}
