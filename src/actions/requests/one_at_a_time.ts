const running = new Set<string>();

/**
 * Runs `work`, unless a previous call with the same name is still running. This ignores the second tap of a double tap.
 */
export async function oneAtATime<Result>(
  name: string,
  work: () => Promise<Result>,
  /** Time in ms after the end of `work` during which calls with the same name are still ignored. */
  cooldownMs = 0,
): Promise<Result | undefined> {
  if (running.has(name)) return undefined;
  running.add(name);
  try {
    return await work();
  } finally {
    if (cooldownMs) setTimeout(() => running.delete(name), cooldownMs);
    else running.delete(name);
  }
}
